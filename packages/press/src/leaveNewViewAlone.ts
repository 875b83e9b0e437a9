import { targetOf } from './targetOf'

const controls = 'button, a, [role="button"]'

/**
 * Teachers press buttons twice, and the second half hits whatever has taken the button's place. It marks no text there
 * and moves no focus.
 */
export function leaveNewViewAlone(): void {
  let pressed: Element | null = null
  window.addEventListener('mousedown', (event) => {
    const target = targetOf(event)
    if (event.detail < 2) pressed = target?.closest(controls) ?? null
    else if (pressed && !pressed.contains(target)) event.preventDefault()
  }, true)
}
