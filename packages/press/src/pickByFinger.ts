import { chooseText } from './chooseText'
import { targetOf } from './targetOf'

const pickers = '.el-date-editor, .el-date-picker__time-header'

/**
 * The kit's fields for days and times can be typed into, and open a panel besides. A finger gets the panel alone: the
 * keyboard of the screen would cover it, with the button that ends the choice. What is typed on a keyboard after the press
 * that opens it takes the place of all that stands there: the kit writes the present time into an empty field.
 */
export function pickByFinger(): void {
  let lastPressed: HTMLElement | undefined
  window.addEventListener('pointerdown', (event) => {
    const picker = targetOf(event)?.closest(pickers)
    if (!picker) return
    for (const field of picker.querySelectorAll('input')) field.inputMode = event.pointerType === 'touch' ? 'none' : ''
    const pressed = targetOf(event) as HTMLInputElement
    // Tab opens it with all chosen: a press that takes this back would put what is typed next among the digits.
    const isFirst = pressed !== lastPressed && !pressed.selectionStart
    const isOpen = !isFirst && pressed === document.activeElement && pressed.getAttribute('aria-expanded') !== 'false'
    lastPressed = pressed
    if (!pressed.matches('input') || isOpen) return
    // The kit chooses the hours alone.
    window.addEventListener('click', ({ target }) => { if (target === pressed) chooseText(pressed) }, { once: true, capture: true })
  }, true)
}
