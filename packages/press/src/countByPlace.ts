const reach = 24

/**
 * Web views of Android take two quick touches for a double press though they are as far apart as two rows. Who ticks
 * off one after the other means each of them: no second press is to be dropped there, and no folder to open.
 */
export function countByPlace(): void {
  let last = { x: 0, y: 0 }
  let isApart = false
  window.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => {
    isApart = Math.hypot(x - last.x, y - last.y) > reach
    last = { x, y }
  }, true)
  // One touch makes several clicks where words belong to a box.
  for (const type of ['mousedown', 'click'] as const) {
    window.addEventListener(type, (event) => {
      if (isApart && event.detail > 1) Object.defineProperty(event, 'detail', { value: 1 })
    }, true)
  }
  window.addEventListener('dblclick', (event) => { if (isApart) event.stopPropagation() }, true)
}
