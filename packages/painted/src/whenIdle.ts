const restMs = 1000

/** Runs work that nobody waits for, once the page has come to rest. While it waits for code and first replies it is idle, too, but not at rest. */
export function whenIdle(work: () => void): void {
  setTimeout(() => {
    if ('requestIdleCallback' in window) requestIdleCallback(work, { timeout: 5000 })
    else work()
  }, restMs)
}
