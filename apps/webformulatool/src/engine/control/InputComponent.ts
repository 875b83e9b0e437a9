import type { FormulaEditor } from '../core/FormulaEditor.ts'
import { registerServices } from '../core/registerServices.ts'
import { InputFilter } from './InputFilter.ts'

/** They would only move the box's own caret away from the formula's cursor, or delete LaTeX that nobody sees. */
const deadKeys = new Set(['ArrowUp', 'ArrowDown', 'Home', 'End', 'PageUp', 'PageDown', 'Delete'])

/**
 * Everything that is typed goes through a text box out of sight. It holds the formula's LaTeX with the cursor marks in
 * it and the selection as its own, so typing edits that text, and each change of it is drawn.
 */
export class InputComponent {
  private readonly formulaEditor: FormulaEditor
  private readonly inputBox: HTMLInputElement
  /** False until the formula is mirrored and while that happens: focus then has nothing to redraw. */
  private isTrusted = false

  constructor(editor: FormulaEditor) {
    this.formulaEditor = editor
    this.inputBox = this.createInputBox()
    registerServices(editor, this, {
      'control.update.input': this.updateInput,
      'control.insert.string': this.insertString,
      'control.delete.string': this.deleteString,
      'control.press.key': this.pressKey,
    })
    editor.registerCommand('focus', this, this.focus)
  }

  private createInputBox(): HTMLInputElement {
    const inputBox = this.formulaEditor.getDocument().createElement('input')
    inputBox.type = 'text'
    inputBox.className = 'formula-editor-input-box'
    inputBox.autocomplete = 'off'
    inputBox.setAttribute('aria-label', this.formulaEditor.getDocument().title)
    // The page has a keyboard of its own, which a touch keyboard would cover.
    inputBox.inputMode = 'none'
    inputBox.addEventListener('keydown', (event) => this.pressKey(event))
    inputBox.addEventListener('input', (event) => this.takeInput(event as InputEvent))
    inputBox.addEventListener('compositionend', ({ data }) => this.takeText(data))
    inputBox.addEventListener('paste', (event) => event.preventDefault())
    inputBox.addEventListener('focus', () => {
      if (this.isTrusted) this.formulaEditor.requestService('control.reselect')
    })
    inputBox.addEventListener('blur', () => {
      this.formulaEditor.requestService('control.cursor.hide')
      this.formulaEditor.requestService('render.clear.select')
    })
    const container = this.formulaEditor.getContainer()
    container.append(inputBox)
    // A press beside the formula must not take the focus away.
    container.addEventListener('mousedown', (event) => event.preventDefault())
    return inputBox
  }

  /** Mirrors the formula and its cursor into the box. */
  private updateInput(): void {
    const { str, startOffset, endOffset } = this.formulaEditor.requestService('syntax.serialization')
    this.isTrusted = false
    this.inputBox.value = str
    this.inputBox.setSelectionRange(startOffset, endOffset)
    this.inputBox.focus()
    this.isTrusted = true
  }

  private drawInput(): void {
    this.formulaEditor.requestService('render.draw', this.inputBox.value)
    this.formulaEditor.requestService('control.reselect')
    this.formulaEditor.requestService('ui.update.canvas.view')
  }

  private takeInput({ data, isComposing }: InputEvent): void {
    // The box is left alone while an input method works in it.
    if (isComposing || !data) this.drawInput()
    else this.takeText(data)
  }

  /** Draws what has just been typed, without the characters that would change the formula's structure. */
  private takeText(typed: string): void {
    const { value, selectionStart } = this.inputBox
    const before = value.slice(0, selectionStart!)
    const replaced = InputFilter.replaceText(typed)
    // Some browsers tell of the same text twice.
    if (replaced !== typed && before.endsWith(typed)) {
      const cleaned = before.slice(0, -typed.length) + replaced
      this.inputBox.value = cleaned + value.slice(selectionStart!)
      this.inputBox.setSelectionRange(cleaned.length, cleaned.length)
    }
    this.drawInput()
  }

  private pressKey(event: KeyboardEvent): void {
    // The right Alt key types characters; Windows reports it as both keys held.
    const isAltGr = event.getModifierState('AltGraph') || (event.ctrlKey && event.altKey)
    if ((event.ctrlKey || event.metaKey) && !isAltGr) {
      event.preventDefault()
      if (event.keyCode === 65) this.formulaEditor.requestService('control.select.all')
      if (event.keyCode === 83) this.formulaEditor.requestService('print.image')
      return
    }
    // An input method is at work on this key.
    if (event.keyCode === 229) return
    const action = this.findAction(event)
    if (!action) return
    event.preventDefault()
    action()
  }

  /** What a key does other than typing its character. */
  private findAction(event: KeyboardEvent): (() => void) | null {
    if (deadKeys.has(event.key)) return () => {}
    switch (event.key) {
      case 'ArrowLeft':
        return () => this.moveCursor('syntax.cursor.move.left')
      case 'ArrowRight':
        return () => this.moveCursor('syntax.cursor.move.right')
      case 'Backspace':
        return () => {
          this.deleteString()
          this.formulaEditor.requestService('ui.update.canvas.view')
        }
    }
    // Between words a blank is a blank.
    if (event.key === ' ' && this.isInWords()) return null
    const replacement = InputFilter.replaceKey(event)
    return replacement === null ? null : () => this.insertString(replacement)
  }

  private moveCursor(step: 'syntax.cursor.move.left' | 'syntax.cursor.move.right'): void {
    if (!this.formulaEditor.requestService('syntax.has.root.placeholder')) {
      this.formulaEditor.requestService(step)
      this.updateInput()
      this.formulaEditor.requestService('control.reselect')
    }
    this.formulaEditor.requestService('ui.update.canvas.view')
  }

  private insertString(latex: string): void {
    const { str, startOffset, endOffset } = this.formulaEditor.requestService('syntax.serialization')
    // Blanks keep the new text apart from its neighbours, but between words they would show.
    const inserted = this.isInWords() ? latex : ` ${latex} `
    this.formulaEditor.requestService('render.draw', str.slice(0, startOffset) + inserted + str.slice(endOffset))
    this.formulaEditor.requestService('control.reselect')
    this.updateInput()
    this.formulaEditor.requestService('ui.update.canvas.view')
  }

  private deleteString(): void {
    if (this.formulaEditor.requestService('syntax.has.root.placeholder')) return
    const isChanged = this.formulaEditor.requestService('syntax.delete.group')
    this.updateInput()
    if (isChanged) this.drawInput()
    else this.formulaEditor.requestService('control.reselect')
  }

  private focus(selectAll = false): void {
    this.inputBox.focus()
    if (selectAll || !this.formulaEditor.requestService('syntax.has.cursor.info')) {
      const { id, content } = this.formulaEditor.requestService('syntax.get.root.group.info')
      this.formulaEditor.requestService('syntax.update.record.cursor', id, 0, content.length)
      this.updateInput()
    }
    this.formulaEditor.requestService('control.reselect')
  }

  private isInWords(): boolean {
    const { groupId } = this.formulaEditor.requestService('syntax.get.record.cursor')
    return this.formulaEditor.requestService('syntax.get.objtree').mapping[groupId]?.strGroup.words !== undefined
  }
}
