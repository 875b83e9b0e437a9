const restMs = 1000
/** Some teachers never rest, and the line may be gone when they press what needs the code. */
const longestWaitMs = 10_000
const signsOfWork = ['scroll', 'pointermove', 'keydown']

/**
 * Runs work that nobody waits for, once the page has come to rest. While it waits for code and first replies it is idle,
 * too, but not at rest; and code that begins while the teacher scrolls or draws would stop that for a tenth of a second.
 * What needs the line anyway may wait for that without a limit.
 */
export function whenIdle(work: () => void, { hasLimit = true } = {}): void {
  let resting = setTimeout(begin, restMs)
  const latest = hasLimit ? setTimeout(begin, longestWaitMs) : undefined

  function wait(): void {
    clearTimeout(resting)
    resting = setTimeout(begin, restMs)
  }

  function begin(): void {
    clearTimeout(resting)
    clearTimeout(latest)
    for (const sign of signsOfWork) window.removeEventListener(sign, wait, true)
    if ('requestIdleCallback' in window) requestIdleCallback(work, { timeout: 5000 })
    else work()
  }

  for (const sign of signsOfWork) window.addEventListener(sign, wait, { capture: true, passive: true })
}
