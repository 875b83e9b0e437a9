/** Beats the time for `workerTimer`: a message with a period starts an interval, one without ends it. */
const intervals = new Map<number, ReturnType<typeof setInterval>>()

const beat = (id: number) => self.postMessage(id) // oxlint-disable-line unicorn/require-post-message-target-origin -- goes to the page

self.addEventListener('message', ({ data: { id, periodMs } }: MessageEvent<{ id: number; periodMs?: number }>) => {
  clearInterval(intervals.get(id))
  if (periodMs === undefined) intervals.delete(id)
  else intervals.set(id, setInterval(beat, periodMs, id))
})
