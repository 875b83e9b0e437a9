import { targetOf } from './targetOf'

const pickers = '.el-date-editor, .el-date-picker__time-header'

/**
 * The kit's fields for days and times can be typed into, and open a panel besides. A finger gets the panel alone: the
 * keyboard of the screen would cover it, with the button that ends the choice.
 */
export function pickByFinger(): void {
  window.addEventListener('pointerdown', (event) => {
    const picker = targetOf(event)?.closest(pickers)
    if (!picker) return
    for (const field of picker.querySelectorAll('input')) field.inputMode = event.pointerType === 'touch' ? 'none' : ''
  }, true)
}
