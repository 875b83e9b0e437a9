import type { ObjectDirective } from 'vue'

/**
 * Lets a button, or all buttons in a box, work as soon as a finger, pen or mouse is down. Browsers give no click for
 * fingers that overlap, as they do when somebody types fast or two children press at once, nor for one that slips.
 * Where the page can scroll, a finger counts when it lifts, unless it has scrolled. Keys and screen readers click as ever.
 */
export function quickPress(box: HTMLElement): void {
  /** Buttons below fingers that may still begin to scroll. */
  const touched = new Map<number, HTMLElement>()

  box.addEventListener('pointerdown', ({ target, button, pointerId, pointerType }) => {
    const pressed = (target as Element).closest('button')
    if (button !== 0 || !pressed || !box.contains(pressed)) return
    if (pointerType !== 'mouse' && canScroll(box)) touched.set(pointerId, pressed)
    else pressed.click()
  })
  box.addEventListener('pointerup', ({ pointerId }) => {
    const pressed = touched.get(pointerId)
    touched.delete(pointerId)
    pressed?.click()
  })
  box.addEventListener('pointercancel', ({ pointerId }) => touched.delete(pointerId))
  // The press has done its work already. Only clicks of pointers are counted.
  box.addEventListener('click', (event) => { if (event.detail > 0) event.stopImmediatePropagation() }, true)
}

function canScroll(element: Element | null): boolean {
  if (!element) return false
  const { overflow } = getComputedStyle(element)
  // The page itself scrolls unless it says no.
  const scrolls = element === document.scrollingElement ? !/hidden|clip/.test(overflow) : /auto|scroll/.test(overflow)
  const isLonger = element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth
  return (scrolls && isLonger) || canScroll(element.parentElement)
}

/** `quickPress` for templates: for keys, scores and cards of a game, not for what sends or deletes. */
export const vQuickPress: ObjectDirective<HTMLElement> = {
  // Before the component's own listeners, which come after this hook.
  created: quickPress,
}
