/**
 * Enter that is held down counts as one press. Browsers go on pressing: a wrong password would be tried ten times, and a
 * question that the first press has opened would be answered by the next. Where text has lines, each makes one.
 */
export function pressEnterOnce(): void {
  window.addEventListener('keydown', (event) => {
    if (!event.repeat || event.key !== 'Enter') return
    if (event.target instanceof Element && event.target.closest('textarea, [contenteditable]')) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }, true)
}
