import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios'
import { type ClassServiceResult, http } from './http'

/** A result of the class service, or a whole answer with headers; one given as a promise comes late. */
type Reply = object | Promise<object>

/** Stands in for the network in tests. Each path gives its answers in turn, the last one for good. */
export function fakeClassService(replies: Record<string, Reply[]>) {
  const requests: { method: string; url: string; body: unknown; headers: Record<string, unknown> }[] = []
  http.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const path = String(config.url).split('/').pop()!
    requests.push({
      method: String(config.method),
      url: http.getUri(config),
      body: config.data && JSON.parse(config.data as string),
      headers: { ...config.headers },
    })
    const waiting = replies[path]
    const reply = await (waiting && waiting.length > 1 ? waiting.shift() : waiting?.[0])
    if (!reply) throw new Error(`No answer for ${path}`)
    return { status: 200, statusText: '', headers: {}, config, ...'headers' in reply ? reply : { data: reply } } as AxiosResponse
  }
  return { to: (path: string) => requests.filter(({ url }) => url.includes(path)) }
}

export function success(data?: unknown): ClassServiceResult {
  return { state: '1', code: '', data }
}

export function refusal(code: string): ClassServiceResult {
  return { state: '0', code, data: null }
}

/** A reply that waits until the test gives it. */
export function lateReply() {
  const late = {} as { reply: Promise<object>; give: (reply: object) => void }
  late.reply = new Promise((resolve) => { late.give = resolve })
  return late
}
