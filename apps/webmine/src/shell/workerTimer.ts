/**
 * Intervals that keep their beat while the window lies behind others, where the page's own are held back.
 * They run in a worker, so only `clearWorkerInterval` ends them.
 */
const work = new Map<number, () => void>()
let worker: Worker | undefined
let lastId = 0

function tellWorker(order: { id: number; periodMs?: number }): void {
  if (!worker) {
    worker = new Worker(new URL('./timerWorker.ts', import.meta.url), { type: 'module' })
    worker.addEventListener('message', ({ data }: MessageEvent<number>) => work.get(data)?.())
  }
  worker.postMessage(order) // oxlint-disable-line unicorn/require-post-message-target-origin -- a worker has none
}

export function setWorkerInterval(operation: () => void, periodMs: number): number {
  const id = ++lastId
  work.set(id, operation)
  tellWorker({ id, periodMs })
  return id
}

export function clearWorkerInterval(id?: number): void {
  if (id !== undefined && work.delete(id)) tellWorker({ id })
}
