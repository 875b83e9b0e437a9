/*
 * Puts an input box into the editor's container that passes keystrokes, plain input and composed
 * text through onFormula, which holds them in order until the first formula is drawn. The box's
 * own removal waits in the same queue.
 */
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import { InputFilter } from './InputFilter.ts'

/** Takes what is typed while the typesetter is on its way, and writes it into the first formula. */
export function keepEarlyTyping(editor: FormulaEditor): void {
  const box = editor.getDocument().createElement('input')
  box.className = 'formula-editor-early-box'
  box.autocomplete = 'off'
  box.inputMode = 'none'
  box.setAttribute('aria-label', editor.getDocument().title)
  const write = (typed: string) => editor.onFormula(() => {
    for (const key of typed) editor.requestService('control.insert.string', InputFilter.replaceKey({ key, shiftKey: false }) ?? key)
  })
  box.addEventListener('keydown', (event) => {
    if (['Backspace', 'ArrowLeft', 'ArrowRight'].includes(event.key)) editor.onFormula(() => editor.requestService('control.press.key', event))
  })
  box.addEventListener('input', (event) => {
    const { data, isComposing } = event as InputEvent
    // A deletion has null data and is skipped; interim composition text waits for compositionend.
    if (data && !isComposing) write(data)
  })
  box.addEventListener('compositionend', ({ data }) => write(data))
  box.addEventListener('paste', (event) => event.preventDefault())
  editor.getContainer().append(box)
  // Queued before any typing can be, so the box goes first.
  editor.onFormula(() => box.remove())
}
