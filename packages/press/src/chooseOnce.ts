import { targetOf } from './targetOf'

const choices = '.el-select__wrapper, .el-select-dropdown__item, .el-cascader, .el-switch, [role=checkbox], [role=switch], [type=checkbox], button[aria-expanded], .el-tree-node__content'

const stateOf = (target: Element | null) => target?.closest('[aria-pressed]')?.getAttribute('aria-pressed')

/**
 * A second press would close a list of the kit again, and take back what was ticked, chosen or switched on. Whoever presses
 * twice wants it open, or chosen. Buttons that mark one entry after the other are as before by then, and count each press.
 */
export function chooseOnce(): void {
  let before: string | null | undefined
  window.addEventListener('mousedown', (event) => { if (event.detail < 2) before = stateOf(targetOf(event)) }, true)
  window.addEventListener('click', (event) => {
    const target = targetOf(event)
    const isChoice = (target?.closest('label')?.control ?? target)?.closest(choices)
    if (event.detail < 2 || (!isChoice && stateOf(target) === before)) return
    event.preventDefault()
    event.stopPropagation()
  }, true)
}
