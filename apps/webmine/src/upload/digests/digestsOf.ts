import type { DigestOptions } from './digestPieces'

/** The digest of each piece of a file. They are made beside the page, so that it answers clicks meanwhile. */
export async function digestsOf(file: Blob, options: DigestOptions, signal?: AbortSignal): Promise<string[]> {
  const worker = new Worker(new URL('./digestWorker.ts', import.meta.url), { type: 'module' })
  try {
    return await new Promise((resolve, reject) => {
      const fail = () => reject(new Error('Failed to read file'))
      worker.addEventListener('message', ({ data }: MessageEvent<string[] | undefined>) => (data ? resolve(data) : fail()))
      worker.addEventListener('error', fail)
      signal?.addEventListener('abort', fail)
      worker.postMessage({ file, options }) // oxlint-disable-line unicorn/require-post-message-target-origin -- a worker has none
    })
  } finally {
    worker.terminate()
  }
}
