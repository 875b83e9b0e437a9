import { UploadCancelled } from '@teaching/uploads'

/** Keeps the uploads that are on their way to one place, and stops them one by one. */
export abstract class Uploader {
  readonly #running = new Map<string | symbol, AbortController>()

  get isUploading(): boolean {
    return this.#running.size > 0
  }

  /** False when no such upload is on its way. */
  cancelSpecificTask(taskId: string): boolean {
    const running = this.#running.get(taskId)
    running?.abort()
    return running !== undefined
  }

  /** Stops all. False when there was nothing to stop. */
  cancel(): boolean {
    return this.#stop([...this.#running.values()])
  }

  /** Stops those that belong to no task. */
  protected cancelUnnamed(): boolean {
    return this.#stop([...this.#running].filter(([key]) => typeof key === 'symbol').map(([, running]) => running))
  }

  #stop(uploads: AbortController[]): boolean {
    for (const running of uploads) running.abort()
    return uploads.length > 0
  }

  /** An upload that is stopped ends at once, with `UploadCancelled`. */
  protected async run<Stored>(taskId: string, send: (signal: AbortSignal) => Promise<Stored>): Promise<Stored> {
    const running = new AbortController()
    const key = taskId || Symbol('upload')
    this.#running.set(key, running)
    try {
      return await Promise.race([
        send(running.signal),
        new Promise<never>((_, reject) => running.signal.addEventListener('abort', () => reject(new UploadCancelled()))),
      ])
    } finally {
      if (this.#running.get(key) === running) this.#running.delete(key)
    }
  }
}
