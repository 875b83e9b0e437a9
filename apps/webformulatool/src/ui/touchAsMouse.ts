/** Two taps are a double click when they are this close. */
const doubleTap = { ms: 400, px: 24 }

/**
 * Lets a finger or a pen press, drag and double-click like a mouse. A browser tells of a touch by mouse events too, but
 * only when it has ended, and then as a click without a way.
 */
export function touchAsMouse(element: HTMLElement): void {
  let pointer: number | null = null
  let lastTap: PointerEvent | undefined

  function pass(type: string, { clientX, clientY }: PointerEvent, buttons = 0): void {
    const target = document.elementFromPoint(clientX, clientY) ?? element
    target.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, clientX, clientY, buttons }))
  }

  function end(event: PointerEvent): void {
    if (event.pointerId !== pointer) return
    pointer = null
    pass('mouseup', event)
    if (lastTap && isSameTap(lastTap, event)) pass('dblclick', event)
    lastTap = event
  }

  element.addEventListener('pointerdown', (event) => {
    if (event.pointerType === 'mouse' || pointer !== null) return
    // Keeps the browser's own mouse events away.
    event.preventDefault()
    pointer = event.pointerId
    pass('mousedown', event, 1)
  })
  element.addEventListener('pointermove', (event) => {
    if (event.pointerId === pointer) pass('mousemove', event, 1)
  })
  element.addEventListener('pointerup', end)
  element.addEventListener('pointercancel', end)
}

function isSameTap(one: PointerEvent, other: PointerEvent): boolean {
  const distance = Math.hypot(other.clientX - one.clientX, other.clientY - one.clientY)
  return other.timeStamp - one.timeStamp < doubleTap.ms && distance < doubleTap.px
}
