/*
 * Builds the row with the cancel and confirm buttons at the end of the keyboard and passes their
 * clicks to the two actions it was given.
 */
import { singlePress } from '@teaching/press/singlePress'
import { uiUtils } from '../ui/uiUtils.ts'
import { PREFIX } from './KeyboardState.ts'
import { readKeyboardTexts } from './keyboardTexts.ts'

const name = `${PREFIX}keyboard-footer`

/** Cancel and confirm. */
export class Footer {
  /**
   * Kept as a field because setFilled colours it after mounting; the cancel button is needed only
   * in mount.
   */
  private readonly confirm = uiUtils.ele(document, 'button')

  constructor(private readonly keyboard: HTMLElement, private readonly actions: { onCancel(): void; onSubmit(): void }) {}

  mount(): void {
    const texts = readKeyboardTexts()
    const cancel = uiUtils.ele(document, 'button')
    prepareButton(cancel, `${name}-button-cancel`, texts.cancel)
    prepareButton(this.confirm, `${name}-button-submit`, texts.confirm)
    const container = uiUtils.ele(document, 'div', { className: name })
    container.append(cancel, this.confirm)
    singlePress(container)
    this.keyboard.append(container)
    // The selectors are built from the ids, so prepareButton has to run first.
    uiUtils.delegate(this.keyboard, `#${cancel.id}`, 'click', this.actions.onCancel)
    uiUtils.delegate(this.keyboard, `#${this.confirm.id}`, 'click', this.actions.onSubmit)
  }

  /** Shows whether there is a formula to hand over. */
  setFilled(isFilled: boolean): void {
    // Changes the colour only. A click on the grey button still calls onSubmit, and submitFormula
    // itself stops at an empty formula.
    this.confirm.style.backgroundColor = isFilled ? '#198cff' : '#ddd'
  }
}

function prepareButton(button: HTMLButtonElement, id: string, text: string): void {
  button.type = 'button'
  button.id = id
  const label = uiUtils.ele(document, 'span')
  label.append(uiUtils.ele(document, 'text', text))
  button.append(label)
}
