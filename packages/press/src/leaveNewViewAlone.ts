import { targetOf } from './targetOf'

const controls = 'button, a, [role="button"]'
/** Lists and calendars close with the choice, and a field that lies below would open the next one. */
const entries = '[role="option"], [role="menuitem"], [role="treeitem"], .el-date-table td'

/**
 * Teachers press everything twice, and the second half hits whatever has come under the pointer by then. It presses no
 * other button there, marks no text and moves no focus.
 */
export function leaveNewViewAlone(): void {
  let pressed: Element | null = null
  window.addEventListener('mousedown', (event) => {
    if (event.detail < 2) pressed = targetOf(event)?.closest(`${controls}, ${entries}`) ?? null
    else if (pressed && !pressed.contains(targetOf(event))) event.preventDefault()
  }, true)
  window.addEventListener('click', (event) => {
    const control = targetOf(event)?.closest(controls)
    if (event.detail < 2 || !control || control === pressed) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }, true)
}
