import type { FormulaEditor } from '../engine/index.ts'
import { uiUtils } from '../ui/uiUtils.ts'
import { Keyboard } from './Keyboard.ts'

/** Puts the keyboard into the page and its keys into the formula. */
export class KeyboardComponent {
  private readonly keyboard: Keyboard

  constructor(container: HTMLElement, formulaEditor: FormulaEditor) {
    this.keyboard = new Keyboard(formulaEditor)
    this.keyboard.attachTo(container)
    // A press must take neither the focus nor a selection, and the wheel scrolls nothing.
    uiUtils.on(container, 'mousedown', (event) => event.preventDefault())
    container.addEventListener('wheel', (event) => event.preventDefault(), { passive: false })
    uiUtils.subscribe('panel.select', (key) => {
      formulaEditor.onFormula(() => {
        formulaEditor.requestService('control.insert.string', key as string)
        formulaEditor.tovinWebService.send({ type: 'common.selectKey', data: { body: { key } } })
      })
    })
  }

  showWhetherFilled(): void {
    this.keyboard.showWhetherFilled()
  }
}
