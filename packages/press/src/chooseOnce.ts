import { targetOf } from './targetOf'

const choices = '.el-select__wrapper, .el-select-dropdown__item, .el-cascader, .el-switch, [role=checkbox], [role=switch], [type=checkbox]'

/**
 * A second press would close a list of the kit again, and take back what was ticked or chosen. Whoever presses twice
 * wants it open, or chosen.
 */
export function chooseOnce(): void {
  window.addEventListener('click', (event) => {
    const target = targetOf(event)
    if (event.detail < 2 || !(target?.closest('label')?.control ?? target)?.closest(choices)) return
    event.preventDefault()
    event.stopPropagation()
  }, true)
}
