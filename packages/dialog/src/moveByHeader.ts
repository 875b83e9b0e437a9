/** Moves a dialog by its header, with finger and pen as well: the kit's own way knows only the mouse. */
export function moveByHeader(press: PointerEvent): void {
  const target = press.target as Element
  const header = target.closest<HTMLElement>('.custom-dialog-bar')
  if (!header || press.button !== 0 || target.closest('button, a, input, select, textarea')) return
  const dialog = press.currentTarget as HTMLElement
  const box = dialog.getBoundingClientRect()
  // A dialog that was moved before goes on from its present shift; without a transform the matrix
  // gives 0.
  const before = new DOMMatrix(getComputedStyle(dialog).transform)

  const move = ({ clientX, clientY }: PointerEvent) => {
    // The room around the box at the press bounds the way: 100 px on its left and 300 on its right
    // allow -100 to 300.
    const x = before.e + keepWithin(clientX - press.clientX, -box.left, window.innerWidth - box.right)
    const y = before.f + keepWithin(clientY - press.clientY, -box.top, window.innerHeight - box.bottom)
    dialog.style.transform = `translate(${x}px, ${y}px)`
  }
  // Capture keeps the moves coming when the pointer leaves the header; its loss, by release or
  // cancel, ends them.
  header.setPointerCapture(press.pointerId)
  header.addEventListener('pointermove', move)
  header.addEventListener('lostpointercapture', () => header.removeEventListener('pointermove', move), { once: true })
}

/**
 * The lower bound wins when the two cross: a dialog wider than the window gets its left edge put
 * at the window's.
 */
function keepWithin(distance: number, least: number, most: number): number {
  return Math.max(least, Math.min(most, distance))
}
