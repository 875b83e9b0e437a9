/**
 * Lets a finger press and drag like a mouse. A browser tells of a touch by mouse events too, but only when it has
 * ended, and then as a click without a way.
 */
export function touchAsMouse(element: HTMLElement): void {
  let pointer: number | null = null

  function pass(type: string, event: PointerEvent, buttons: number): void {
    const { clientX, clientY } = event
    const target = document.elementFromPoint(clientX, clientY) ?? element
    target.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, clientX, clientY, buttons }))
  }

  function end(event: PointerEvent): void {
    if (event.pointerId !== pointer) return
    pointer = null
    pass('mouseup', event, 0)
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
