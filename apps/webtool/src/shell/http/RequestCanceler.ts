import type { InternalAxiosRequestConfig } from 'axios'

/**
 * A request to one of these never cancels an earlier one: two uploads may ask for their vouchers at once, and the PDF of
 * a lesson plan may follow while the next plan is stored.
 */
const cancelExemptUrls = ['fileUploadCheck', 'addOrEditTeachingPlan']

/** All requests of the page that are on their way, by method and address; parameters don't count. */
const pending = new Map<string, AbortController>()

function keyOf(request: InternalAxiosRequestConfig): string {
  return [request.method, request.url].join('&')
}

export class RequestCanceler {
  /** Registers a request and cancels an identical one before it. */
  addPending(request: InternalAxiosRequestConfig): void {
    const key = keyOf(request)
    if (!cancelExemptUrls.some((part) => request.url?.includes(part))) this.removePending(request, true)
    const controller = new AbortController()
    request.signal = controller.signal
    if (!pending.has(key)) pending.set(key, controller)
  }

  removePending(request: InternalAxiosRequestConfig, cancel = false): void {
    const key = keyOf(request)
    if (cancel) pending.get(key)?.abort(key)
    pending.delete(key)
  }

  removeAllPending(): void {
    pending.forEach((controller, key) => controller.abort(key))
    pending.clear()
  }
}
