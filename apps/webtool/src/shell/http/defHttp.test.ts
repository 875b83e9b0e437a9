/*
 * Drives the real client, with its hooks, session and host bridge, over an axios adapter that
 * takes the place of the network. Each test opens a page through `openPage`, with the replies it
 * needs and perhaps a host, and then looks at the outcome, the requests sent, the toasts or the
 * calls the host received. Modules are loaded anew for each page, because pending requests and the
 * session live in module variables.
 */
import { AxiosError, type AxiosAdapter, CanceledError } from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import type { createToolsHttpClient as CreateClient } from './defHttp'
import type { SentRequest } from './types'

/**
 * `vi.mock` is moved above the imports, so the function its factory uses must be created by
 * `vi.hoisted`.
 */
const toast = vi.hoisted(() => vi.fn())
vi.mock('../utils/showToast', () => ({ showToast: toast }))

type Reply = { status?: number; data?: unknown } | 'network' | 'never'

/** The app's client over a network that the test answers for. Each test gets a page of its own. */
async function openPage(answer: (request: SentRequest) => Reply, host: Partial<Window> = {}) {
  // Has to come before the dynamic imports below, which then run the modules afresh with the
  // storage and the globals already in place.
  vi.resetModules()
  localStorage.clear()
  for (const name of ['webBrowserObj', 'webview_android', '_webview'] as const) delete window[name]
  Object.assign(window, host)
  const { LocalI18n } = await import('../locale/LocalI18n')
  const { initWebViewEnv } = await import('../host')
  const { createToolsHttpClient } = await import('./defHttp')
  await LocalI18n.crateInstance().start()
  void initWebViewEnv()
  const sent: SentRequest[] = []
  const adapter: AxiosAdapter = async (config) => {
    const request = config as SentRequest
    sent.push(request)
    const reply = answer(request)
    if (reply === 'never') {
      // Settles only through the signal that `RequestCanceler` puts on the request.
      return new Promise((_resolve, reject) => {
        config.signal?.addEventListener?.('abort', () => reject(new CanceledError()))
      })
    }
    if (reply === 'network') throw new AxiosError('Network Error', 'ERR_NETWORK', config)
    const response = { status: 200, statusText: '', headers: {}, config, data: undefined, ...reply }
    // An adapter has to turn error statuses into rejections itself. The error carries the
    // response, from which the hooks take the status and the message.
    if (response.status >= 400) throw new AxiosError('Request failed', 'ERR_BAD_RESPONSE', config, undefined, response)
    return response
  }
  const client = createToolsHttpClient({ adapter } as Parameters<typeof CreateClient>[0])
  return { client, sent }
}

const success = (data: unknown) => ({ data: { success: true, state: '1', code: '', data } })

beforeEach(() => toast.mockClear())

it.each([
  ['sends its token', 'host-token'],
  ['sends none of the teacher before where nobody is signed in', undefined],
])('waits for the host with the first request and %s', async (_case, token) => {
  // The token comes 30 ms after it is asked for, so a request that didn't wait for the host would
  // leave without it.
  const getToken = () => new Promise<string[]>((resolve) => { setTimeout(() => resolve([token ?? '']), 30) })
  const { client, sent } = await openPage(() => success('lesson'), { webBrowserObj: { getToken } })
  // Stored only now, since `openPage` clears the storage.
  localStorage.setItem('TOKEN', '"of-the-teacher-before"')
  expect(await client.get({ url: '/cloudClass/lesson' })).toBe('lesson')
  // Where the host has no token the interceptor sets no header at all, hence undefined.
  expect(sent[0]!.headers.get('token')).toBe(token)
})

it.each([
  ['a refusal', { data: { success: false, state: '0', code: '名称重复' } }, '名称重复'],
  ['a refusal without a text', { data: { success: false, state: '0', code: '' } }, '服务异常'],
  ['an envelope without a state', { data: { success: true, code: '' } }, '服务异常'],
  ['an error in a browser that speaks no Chinese', { data: { success: false, state: '2', code: '失败' } }, 'Operation failed!'],
  ['a dead network', 'network', '网络异常，请检查您的网络连接是否正常!'],
  ['a missing page', { status: 404 }, '网络请求错误,未找到该资源!'],
  ['a refused request', { status: 400, data: { error: { message: 'too long' } } }, 'too long'],
] as [string, Reply, string][])('tells the teacher once of %s', async (_case, reply, message) => {
  const { client } = await openPage(() => reply)
  // No more than `toBeDefined`, since a dead network rejects with the text itself and not with an
  // error.
  await expect(client.post({ url: '/cloudClass/lesson', params: { name: 'a' } })).rejects.toBeDefined()
  expect(toast.mock.calls).toEqual([[message, 'error']])
})

it('cancels an earlier identical request in silence, but never an upload check', async () => {
  // Page 1 of the slow path hangs until it is aborted; other requests are answered with their page
  // number or their body.
  const { client } = await openPage(({ url, params, data }) =>
    (url!.includes('slow') && params?.page === 1 ? 'never' : success(params?.page ?? data)))
  const first = client.get({ url: '/slow', params: { page: 1 } })
  // Differs from the first in its parameters only, which the key leaves out, so it aborts the
  // first.
  const second = client.get({ url: '/slow', params: { page: 2 } })
  await expect(first).rejects.toBeInstanceOf(CanceledError)
  expect(await second).toBe(2)
  const checks = [client.post({ url: '/fileUploadCheck', params: { n: 1 } }), client.post({ url: '/fileUploadCheck', params: { n: 2 } })]
  expect(await Promise.all(checks)).toHaveLength(2)
  // This covers the cancelled request, too: the error interceptor throws it on before any text is
  // shown.
  expect(toast).not.toHaveBeenCalled()
})

it('on expiry cancels everything and tells the Windows host, which signs out for listed paths', async () => {
  // The host goes on answering `old`, so there is no new session to take, and `signOut` still
  // finds the ended token after its delay.
  const host = { getToken: () => 'old', LoginFailure: vi.fn(), OnExitLogin: vi.fn() }
  const { client } = await openPage(({ url }) =>
    (url!.includes('other') ? 'never' : { data: { success: false, state: '106', code: 'x' } }), { webBrowserObj: host })
  const other = client.get({ url: '/other' })
  // Handled at once, because it rejects while the next expectation is still being awaited.
  other.catch(() => {})
  // The text is joined to the path, giving `/cloudClass/class/resource/page/1/20`, which lies
  // below a listed exit path.
  await expect(client.get({ url: '/cloudClass/class/resource/page', params: '/1/20' })).rejects.toThrow('登录过期，请重新登录!')
  await expect(other).rejects.toBeInstanceOf(CanceledError)
  expect(host.LoginFailure).toHaveBeenCalledWith('1')
  // The exit comes 1000 ms after the expiry, on real timers.
  await vi.waitFor(() => expect(host.OnExitLogin).toHaveBeenCalledOnce(), 1500)
})

it.each([
  ['comes late', 8000, 'lesson'],
  ['never comes', Infinity, 'Error: 登录过期，请重新登录!'],
])('leaves a slow host signed in whose token %s', async (_case, delayMs, outcome) => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const getToken = () => new Promise((resolve) => { if (delayMs < Infinity) setTimeout(resolve, delayMs, 'late') })
  const host = { getToken, LoginFailure: vi.fn(), OnExitLogin: vi.fn() }
  const expired = { data: { success: false, state: '106', code: 'x' } }
  const { client } = await openPage(({ headers }) => (headers.get('token') === 'late' ? success('lesson') : expired), { webBrowserObj: host })
  // Turns a rejection into text, so that both rows compare one value and nothing is left unhandled
  // while the clock moves.
  const asked = client.get({ url: '/cloudClass/class/resource/page' }).catch(String)
  // Longer than the 5000 ms of patience with a silent host and the 10 000 ms that the session
  // waits for a late one, 15 000 ms together.
  await vi.advanceTimersByTimeAsync(17_000)
  expect(await asked).toBe(outcome)
  vi.useRealTimers()
  expect(host.LoginFailure).not.toHaveBeenCalled()
  expect(host.OnExitLogin).not.toHaveBeenCalled()
})

it('sends a refused request again when the teacher has signed in elsewhere, also one for a file', async () => {
  let token = 'old'
  const host = { getToken: () => token, getUserInfo: () => '{"userId":7}', LoginFailure: vi.fn() }
  const expired = { success: false, state: '106', code: 'x' }
  const { client, sent } = await openPage(({ headers, responseType, data }) => {
    const body = headers.get('token') === 'old' ? expired : { success: true, state: '1', data }
    // For a file the refusal is a blob as well; its JSON type is what `readEnvelope` goes by.
    return { data: responseType === 'blob' ? new Blob([JSON.stringify(body)], { type: body === expired ? 'application/json' : 'text/plain' }) : body }
  }, { webBrowserObj: host })
  await client.get({ url: '/unknown' }).catch(() => {})
  expect(host.LoginFailure).toHaveBeenCalledOnce()
  token = 'new'
  // The adapter sees the body already serialised, hence a text. The second sending starts from the
  // same object again, so it isn't encoded twice.
  expect(await client.post({ url: '/plan', data: { text: 'a' } })).toBe('{"text":"a"}')
  expect((await client.getFile({ url: '/file' })).type).toBe('text/plain')
  // `/unknown` once, `/plan` refused and sent again, then `/file`, which has the new token from
  // the start.
  expect(sent.map(({ headers }) => headers.get('token'))).toEqual(['old', 'old', 'new', 'new'])
  expect(host.LoginFailure).toHaveBeenCalledOnce()
})
