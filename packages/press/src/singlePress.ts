import type { ObjectDirective } from 'vue'
import { doublePressMs } from './doublePress'

/** When Enter has sent the forms of these buttons last. */
const sentAt = new WeakMap<EventTarget, number>()

/** Of keys, only Enter in a field counts: browsers press the form's button for it. */
function isSecondPress({ detail, target, timeStamp }: MouseEvent): boolean {
  // Browsers count on though another button or row lies under the pointer by now.
  if (detail > 0) return detail > 1
  const { form, type } = target as HTMLButtonElement
  if (!form || type !== 'submit') return false
  const before = sentAt.get(form) ?? -Infinity
  sentAt.set(form, timeStamp)
  return timeStamp - before < doublePressMs
}

function dropSecondPress(event: MouseEvent): void {
  if (!isSecondPress(event)) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** Nor does it take the focus from what the first one has opened. */
function keepFocus(event: MouseEvent): void {
  if (event.detail > 1) event.preventDefault()
}

/**
 * For whatever sends, deletes, inserts or ticks off: teachers press everything twice, and the second half of a double
 * press is meant for nobody. On a box it guards all buttons inside. Keys count as single presses, but a form is sent once.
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
