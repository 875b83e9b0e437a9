import { type Answer, type Failure, sendOnce, type SignedRequest, silent, unreachable } from './sendOnce.ts'

/**
 * Carries the requests of one upload. It takes the place of the published client's own sender, which copies
 * every part into memory several times; the browser reads these straight from the file.
 */
export class Sender {
  /** Requests on their way, with the bytes of the file that have left. */
  readonly #running = new Map<XMLHttpRequest, number>()
  #arrivedBytes = 0
  #movedAt = 0
  #answeredAt = 0
  #isStopped = false
  /** Whether it has waited in vain. */
  hasGivenUp = false

  /** Waits up to `patience` ms for a line or a storage to come back. */
  constructor(private readonly onMove: () => void = () => {}, private readonly patience = 30_000) {}

  get sentBytes(): number {
    let bytes = this.#arrivedBytes
    for (const sent of this.#running.values()) bytes += sent
    return bytes
  }

  /** Breaks off what is on its way; nothing leaves any more. */
  stop(): void {
    this.#isStopped = true
    for (const request of this.#running.keys()) request.abort()
  }

  /** The published client calls this. */
  readonly request = async (url: string, request: SignedRequest): Promise<Answer> => {
    let brokenAt = 0
    for (let waitMs = 250; !this.#isStopped; waitMs = Math.min(waitMs * 2, 5000)) {
      // What was refused once counts as sent when it has arrived, or the bar would stand full before a closed door.
      const outcome = await this.#send(url, request, brokenAt > 0)
      const mayPass = outcome === unreachable || outcome.status >= 500
      if ('data' in outcome && !mayPass) this.#answeredAt = Date.now()
      brokenAt ||= Date.now()
      // While other parts get through, this one has a chance too.
      if (!mayPass || Date.now() - Math.max(brokenAt, this.#answeredAt) > this.patience) {
        this.hasGivenUp ||= mayPass
        if ('data' in outcome) return outcome
        throw outcome
      }
      await new Promise((resolve) => setTimeout(resolve, waitMs))
    }
    throw unreachable
  }

  async #send(url: string, signed: SignedRequest, isAgain: boolean): Promise<Answer | Failure> {
    const request = new XMLHttpRequest()
    const fileBytes = signed.content instanceof Blob ? signed.content.size : 0
    if (fileBytes) request.upload.addEventListener('progress', ({ loaded }) => this.#move(request, isAgain ? 0 : loaded))
    this.#running.set(request, 0)
    this.#movedAt = Date.now()
    let isSilent = false
    // Parts wait for their turn in the browser, so only an upload that stands still as a whole is too slow.
    const watch = setInterval(() => {
      isSilent = Date.now() - this.#movedAt > signed.timeout
      if (isSilent) request.abort()
    }, 1000)
    const outcome = await sendOnce(request, url, signed)
    clearInterval(watch)
    this.#running.delete(request)
    if (outcome.status >= 200 && outcome.status < 300) this.#arrivedBytes += fileBytes
    this.#move()
    return isSilent ? silent : outcome
  }

  #move(request?: XMLHttpRequest, sentBytes = 0): void {
    if (request && this.#running.has(request)) this.#running.set(request, sentBytes)
    this.#movedAt = Date.now()
    this.onMove()
  }
}
