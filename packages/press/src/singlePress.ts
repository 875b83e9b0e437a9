import type { ObjectDirective } from 'vue'

function dropSecondPress(event: MouseEvent): void {
  // Browsers count on though another button or row lies under the pointer by now.
  if (event.detail < 2) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** Nor does it take the focus from what the first one has opened. */
function keepFocus(event: MouseEvent): void {
  if (event.detail > 1) event.preventDefault()
}

/**
 * For whatever sends, deletes, inserts or ticks off: teachers press everything twice, and the second half of a double
 * press is meant for nobody. On a box it guards all buttons inside. Keys count as single presses.
 */
export function singlePress(element: HTMLElement): void {
  element.addEventListener('click', dropSecondPress, true)
  element.addEventListener('mousedown', keepFocus, true)
}

/** `singlePress` for templates. */
export const vSinglePress: ObjectDirective<HTMLElement> = {
  // Before the component's own listeners, which come after this hook.
  created: singlePress,
}
