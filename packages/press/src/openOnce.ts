const choices = '.el-select__wrapper, .el-select-dropdown__item, .el-cascader'

/**
 * The kit's lists close with a second press on their field, and one of several entries is taken back with a second press
 * on it. Whoever presses twice wants the list open and the entry chosen.
 */
export function openOnce(): void {
  window.addEventListener('click', (event) => {
    if (event.detail > 1 && event.target instanceof Element && event.target.closest(choices)) event.stopPropagation()
  }, true)
}
