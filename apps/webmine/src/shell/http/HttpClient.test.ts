/*
 * Runs `HttpClient` with its real interceptors and session code against a faked adapter and a
 * faked Windows host. Each test sets up a session, sends calls through `clientFor` or an adapter
 * of its own, and then looks at the recorded requests, at what the call settles with and at the
 * text on the page. The session is connected once, while the stores, stored tokens, page and host
 * mocks start afresh before each test.
 */
import { decryptCfb, encryptCfb } from '@teaching/ciphers'
import { loadFeedback } from '@teaching/dialog/loadFeedback'
import { AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../host/webviewStore'
import { connectSession } from '../session/connectSession'
import { expectSession, signInHere } from '../session/sessionReady'
import { tokenStorage } from '../session/tokenStorage'
import { useUserInfoStore } from '../session/userInfoStore'
import { requireSetting } from '../settings'
import { createHttpClient } from '.'

const host = { loginFailure: vi.fn(), getToken: vi.fn(), getUserInfo: vi.fn() }
let sent: InternalAxiosRequestConfig[]

connectSession()
beforeAll(loadFeedback, 90_000)

beforeEach(async () => {
  // The same text isn't shown twice.
  (await loadFeedback()).ElMessage.closeAll()
  // The new Pinia must be active before `setWebviewEnv` below, or the host would be set in the
  // previous test's store.
  setActivePinia(createPinia())
  tokenStorage.clear()
  document.body.innerHTML = ''
  sent = []
  // `mockReset` also drops the answers that a test has given the host, so no later test finds a
  // token by accident.
  for (const call of Object.values(host)) call.mockReset()
  vi.stubGlobal('webBrowserObj', host)
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
})

/**
 * Only a request with the `accepted` token gets `{ code: 0 }`; by default no session in these
 * tests matches. `meanwhile` runs while the request is under way. A status of 300 or more is
 * thrown with its response, because a custom adapter has to do itself what axios's own ones do,
 * and `#readFailure` reads that response.
 */
function clientFor(data: unknown, status = 200, accepted = 'nobody', meanwhile = () => {}) {
  return createHttpClient({
    async adapter(config) {
      sent.push(config)
      meanwhile()
      const isAccepted = config.headers.get('Authorization') === `Bearer ${accepted}`
      const response = { data: isAccepted ? { code: 0 } : data, status: isAccepted ? 200 : status, statusText: '', headers: {}, config }
      if (response.status < 300) return response
      throw new AxiosError('Refused', undefined, config, undefined, response)
    },
  })
}

function signIn() {
  const session = useUserInfoStore()
  session.setUserInfo({ schoolId: 11 })
  session.setTokenFromRoute('access', 'old')
}

/**
 * Messages appear some time after the call has settled, so the text is polled for.
 */
const shown = (text: string) => vi.waitFor(() => expect(document.body.textContent).toContain(text))

// Only a path that starts with `cloudClass`, with or without a slash, is rewritten. The third path
// has `oldSystem` without a leading slash, so it neither changes nor matches `/oldSystem`, and it
// gets no `token` header.
it.each([
  { path: '/cloudClass/resource/x', url: '/oldSystem/cloudClass/resource/x', token: 'old' },
  { path: 'cloudClass/resource/x', url: '/oldSystem/cloudClass/resource/x', token: 'old' },
  { path: 'oldSystem/cloudClass/x', url: 'oldSystem/cloudClass/x', token: undefined },
  { path: '/resource/x', url: '/resource/x', token: undefined },
])('sends $path with its tokens', async ({ path, url, token }) => {
  signIn()
  await clientFor({ code: 0 }).get(path)
  expect(sent[0]!.url).toBe(url)
  expect(sent[0]!.headers.get('token')).toBe(token)
  expect(sent[0]!.headers.get('Authorization')).toBe('Bearer access')
  expect(sent[0]!.headers.get('campusId')).toBe('11')
})

it('keeps the session back when asked to, and a school that the caller names', async () => {
  signIn()
  const client = clientFor({ code: 0 })
  await client.get('/x', {}, { headers: { skipToken: true } })
  expect(sent[0]!.headers.toJSON()).not.toMatchObject({ Authorization: expect.anything() })
  expect(sent[0]!.headers.has('skipToken')).toBe(false)
  await client.get('/x', {}, { headers: { campusId: 12 } })
  expect(sent[1]!.headers.get('campusId')).toBe('12')
})

// The teacher signs in 20 ms after the call starts. `prepareRequest` must wait for `ready()`
// before it reads the session, or the request would leave without a token.
it('waits for the token of a slow host', async () => {
  expectSession(new Promise((resolve) => { setTimeout(() => { signIn(); resolve() }, 20) }))
  await clientFor({ code: 0 }).get('/x')
  expect(sent[0]!.headers.get('Authorization')).toBe('Bearer access')
})

// The host's promise never settles, so the call would hang if it still waited for the host. The
// adapter refuses whatever carries an `Authorization` header, so the first request fails with 424
// and the second succeeds only because it goes without the session.
it('signs in behind a session that has expired, and without that of a silent host', async () => {
  signIn()
  expectSession(new Promise(() => {}))
  signInHere(true)
  const client = createHttpClient({
    async adapter(config) {
      sent.push(config)
      const response = { data: { code: 0 }, status: 200, statusText: '', headers: {}, config }
      if (config.headers.has('Authorization')) throw new AxiosError('Expired', undefined, config, undefined, { ...response, status: 424 })
      return response
    },
  })
  expect(await client.post('/login')).toEqual({ code: 0 })
  expect(sent).toHaveLength(2)
  expect(host.loginFailure).not.toHaveBeenCalled()
  // This switch outlives the test, since `beforeEach` doesn't reset it.
  signInHere(false)
})

// The encrypted reply has neither `code` nor `state` outside, so it passes as fine at first and is
// refused only after deciphering. The file is read as an envelope because its type contains
// "json".
it.each([
  ['new system', { code: 1, msg: '名称已存在' }],
  ['old system', { state: '2', code: '名称已存在' }],
  ['encrypted', { encryption: encryptCfb(JSON.stringify({ code: 1, msg: '名称已存在' }), requireSetting('bodyKey')) }],
  ['file', new Blob([JSON.stringify({ code: 1, msg: '名称已存在' })], { type: 'application/json' })],
])('tells a refusal of the %s and rejects', async (_from, reply) => {
  await expect(clientFor(reply).post('/x')).rejects.toMatchObject({ code: expect.anything() })
  await shown('名称已存在')
})

// Axios turns the wrapped body into JSON text before the adapter sees it, hence the parse before
// deciphering.
it('enciphers a body on demand and deciphers the reply', async () => {
  const key = requireSetting('bodyKey')
  const reply = await clientFor({ encryption: encryptCfb('{"code":0,"data":"课"}', key) }).post('/x', { a: 1 }, { headers: { 'Enc-Flag': true } })
  expect(reply).toEqual({ code: 0, data: '课' })
  expect(decryptCfb(JSON.parse(String(sent[0]!.data)).encryption, key)).toBe('{"a":1}')
})

// The two clients share one session, so a single message box must serve all three calls. The
// replies with 424 have an empty body; `#readFailure` adds `state: '106'` to it, so callers see
// the same rejection from both systems.
it('asks once when many calls find the session over', async () => {
  signIn()
  const [old, next] = [clientFor({ state: '106' }), clientFor({}, 424)]
  const calls = await Promise.allSettled([old.get('/a'), next.get('/b'), next.get('/c')])
  // None of them needs words of its own.
  const told = { status: 'rejected', reason: { state: '106' } }
  expect(calls).toEqual([told, told, told])
  await shown('Token status has expired')
  expect(document.querySelectorAll('.el-message-box')).toHaveLength(1)
})

// The second teacher takes over while the request is under way. `endForNextTeacher` must compare
// the teachers before the reply is judged, or the refusal's text would show up on the next
// teacher's page.
it.each([
  ['an answer', { code: 0 }, 200],
  ['a refusal', { code: 1, msg: '名称已存在' }, 200],
  ['an expired session', {}, 424],
])('keeps %s for the last teacher from the next one', async (_case, reply, status) => {
  const session = useUserInfoStore()
  const hand = (userId: number) => session.setSession({ token: `access ${userId}`, oldSystemToken: 'old', userInfo: { userId } })
  hand(1)
  await expect(clientFor(reply, status, 'nobody', () => hand(2)).post('/x')).rejects.toBeInstanceOf(CanceledError)
  expect(document.body.textContent).toBe('')
})

// The adapter would accept the token "next" from `localStorage`, so the call would succeed if the
// client took over the other teacher's session. It has to reject and leave the token in the store
// alone.
it('leaves the session of another tab’s teacher alone in a plain browser', async () => {
  vi.stubGlobal('webBrowserObj', undefined)
  useWebviewStore().$reset()
  const session = useUserInfoStore()
  session.setSession({ token: 'signed out', oldSystemToken: '', userInfo: { userId: 1 } })
  localStorage.setItem('userInfo', JSON.stringify({ token: 'next', oldSystemToken: '', userInfo: { userId: 2 } }))
  await expect(clientFor({}, 401, 'next').get('/x')).rejects.toEqual({ state: '106' })
  expect(session.token).toBe('signed out')
  await shown('Token status has expired')
})

// The rejection stays `{}`, without the `state` of an expired session, because this teacher isn't
// asked to sign in again but goes to the host.
it('hands a teacher without a token back to the host at once', async () => {
  await expect(clientFor({}, 424).get('/x')).rejects.toEqual({})
  await vi.waitFor(() => expect(host.loginFailure).toHaveBeenCalledWith('1'))
})

// After the refusal come its status, the id of the teacher that the host now names, the tokens
// expected on the requests in order, and the outcome. With id 2 the store still takes the token
// "next", but the request isn't repeated, so "access" is the only token sent.
it.each([
  ['an expired one', { state: '106' }, 200, 1, ['access', 'next'], { code: 0 }],
  ['an expired one of the new system', {}, 424, 1, ['access', 'next'], { code: 0 }],
  ['an expired one, but not in the name of the next teacher', { state: '106' }, 200, 2, ['access'], { state: '106' }],
])('goes on with the new session of the host instead of %s', async (_case, refusal, status, userId, tokens, answer) => {
  useUserInfoStore().setSession({ token: 'access', oldSystemToken: 'old', userInfo: { userId: 1, schoolId: 11 } })
  host.getToken.mockImplementation((type: number) => (type ? 'next-old' : 'next'))
  host.getUserInfo.mockReturnValue(JSON.stringify({ userId, schoolId: 11 }))
  const call = clientFor(refusal, status, 'next').post('cloudClass/x', { a: 1 }, { headers: { 'Enc-Flag': true } })
  expect(await call.catch((error: unknown) => error)).toEqual(answer)
  expect(sent.map(({ headers }) => headers.get('Authorization'))).toEqual(tokens.map((token) => `Bearer ${token}`))
  // The last request is the repeated one where there are two. It is built from `draft`, the call
  // as first written; repeating the prepared body would encipher it twice, and it wouldn't decrypt
  // to `{"a":1}` here.
  const { data, url } = sent.at(-1)!
  expect([decryptCfb(JSON.parse(String(data)).encryption, requireSetting('bodyKey')), url]).toEqual(['{"a":1}', '/oldSystem/cloudClass/x'])
  expect(useUserInfoStore().token).toBe('next')
  expect(host.loginFailure).not.toHaveBeenCalled()
  expect(document.querySelector('.el-message-box')).toBeNull()
})

// Neither the session held nor the host's record has a school, and the session names no teacher
// either. Such gaps mustn't count as a change of teacher, so the call is repeated with "next".
it('goes on with the new session of a host whose records name no school', async () => {
  useUserInfoStore().setSession({ token: 'access', oldSystemToken: 'old', userInfo: null })
  host.getToken.mockReturnValue('next')
  host.getUserInfo.mockReturnValue('{"userId":1}')
  expect(await clientFor({ state: '106' }, 200, 'next').get('/x')).toEqual({ code: 0 })
  expect(host.loginFailure).not.toHaveBeenCalled()
})
