/** Runs `fn` once, `wait` milliseconds after the last call of a burst. */
export function debounce<Arguments extends unknown[]>(fn: (...values: Arguments) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const run = (...values: Arguments) => {
    clearTimeout(timer)
    timer = setTimeout(fn, wait, ...values)
  }
  return Object.assign(run, { cancel: () => clearTimeout(timer) })
}
