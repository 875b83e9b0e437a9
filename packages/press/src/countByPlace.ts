import { targetOf } from './targetOf'

const reach = 24

/** Hands that press twice by mistake are quicker than this; who marks, deletes or ticks one after the other is slower. */
const pairMs = 400

/**
 * Browsers count on as long as a series lasts, and web views of Android take two quick touches for a double press though
 * they are as far apart as two rows. Who ticks off one after the other means each of them: no second press is to be
 * dropped there, and no folder to open.
 */
export function countByPlace(): void {
  /** The last press that counted as one of its own. */
  let first = { x: 0, y: 0, at: -Infinity }
  let isApart = false
  let isNew = false
  let last = first
  window.addEventListener('pointerdown', (event) => {
    const { clientX: x, clientY: y, timeStamp: at } = event
    last = { x, y, at }
    isApart = Math.hypot(x - first.x, y - first.y) > reach
    const isLate = at - first.at > pairMs
    if (isApart || isLate) first = last
    // In a text the third press marks a paragraph, and a drawing's labels open by the second, however long they take.
    const target = targetOf(event) as HTMLElement | null
    isNew = isApart || (isLate && !target?.isContentEditable && !target?.closest('[data-double-press]'))
  }, true)
  // Who writes in between has begun something new.
  window.addEventListener('keydown', () => { first.at = -Infinity }, true)
  // Browsers may end a series sooner.
  window.addEventListener('mousedown', (event) => { if (event.detail < 2) first = last }, true)
  // One touch makes several clicks where words belong to a box.
  for (const type of ['mousedown', 'click'] as const) {
    window.addEventListener(type, (event) => {
      if (isNew && event.detail > 1) Object.defineProperty(event, 'detail', { value: 1 })
    }, true)
  }
  window.addEventListener('dblclick', (event) => { if (isApart) event.stopPropagation() }, true)
}
