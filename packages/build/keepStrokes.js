/* oxlint-disable unicorn/consistent-function-scoping -- a plain script keeps its names out of the page */
/*
 * After a quick stroke of a finger browsers take the next press for one that stops the page from gliding, also where
 * nothing can glide (`touch-action: none`). Who draws and goes on to the eraser would have to press it twice. Strokes that
 * the page keeps to itself never glide.
 */
{
  /** The nearest decides: a list scrolls also in the middle of something that doesn't. */
  const keepsStrokes = (element) => {
    for (let part = element; part; part = part.parentElement) {
      const { touchAction, overflowX, overflowY } = getComputedStyle(part)
      if (touchAction === 'none') return true
      if (/auto|scroll/.test(overflowX + overflowY)) return false
    }
    return false
  }

  const keep = (event) => event.preventDefault()

  // To listen for all moves of the page would slow down its scrolling.
  document.addEventListener('touchstart', ({ target }) => {
    target[keepsStrokes(target) ? 'addEventListener' : 'removeEventListener']('touchmove', keep, { passive: false })
  }, { capture: true, passive: true })
}
