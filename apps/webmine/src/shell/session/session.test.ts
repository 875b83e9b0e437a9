/*
 * Runs the session store against a stubbed host object and an HTTP adapter that answers from a
 * table, so that sign-ins pass through the real client without a network. A test files its replies
 * under the last segment of the request's URL, starts a sign-in or a takeover from the host, then
 * reads the store, the token copies and the calls to the host. `beforeEach` renews the store and
 * the host's mocks, but `replies` and `sent` live through the whole run: a test has to set anew
 * what it depends on.
 */
import type { InternalAxiosRequestConfig } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { signInWithTokens } from '../../login/signInWithTokens'
import { useWebviewStore, WebviewEnv } from '../host/webviewStore'
import { httpClient } from '../http'
import { initWebviewFromHost } from './hostSession'
import { TOKEN_KEY, tokenStorage } from './tokenStorage'
import { useUserInfoStore } from './userInfoStore'

// The kit behind a refusal's toast would still load when the tests are over.
vi.mock('../../ui/useToast', () => ({ useToast: () => ({ error: () => {} }) }))

const host = { getToken: vi.fn(), getUserInfo: vi.fn(), loginSuccess: vi.fn() }
const replies: Record<string, unknown> = {}
const sent: Record<string, unknown> = {}

httpClient.service.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  // ".../doLogin" is filed as "doLogin", so two services whose addresses end alike would share one
  // reply.
  const name = config.url!.split('/').at(-1)!
  sent[name] = config.data
  return { data: replies[name], status: 200, statusText: '', headers: {}, config }
}

beforeEach(() => {
  setActivePinia(createPinia())
  // A reset drops the implementations along with the recorded calls, else one test's host tokens
  // would reach the next.
  for (const call of Object.values(host)) call.mockReset()
  vi.stubGlobal('webBrowserObj', host)
})

// A record without a school takes the first of its list, or '' when the list is empty. A
// `schoolId` that is there stays, even as null.
it.each([
  [{ userName: 'A', schoolDtoList: [{ schoolId: 7 }] }, { userName: 'A', schoolId: 7 }],
  [{ userName: 'A', schoolDtoList: [] }, { schoolId: '' }],
  [{ userName: 'A', schoolId: null, schoolDtoList: [{ schoolId: 7 }] }, { schoolId: null }],
])('takes over the teacher %j of the host', async (record, expected) => {
  // Stands for a token from before the takeover. The host gives '' for it below, and that must
  // replace this one.
  tokenStorage.set(TOKEN_KEY, 'of the address')
  host.getToken.mockImplementation((type: number) => (type === 1 ? 'old' : ''))
  host.getUserInfo.mockResolvedValue(JSON.stringify(record))
  await initWebviewFromHost()
  const session = useUserInfoStore()
  expect(session.userInfo).toMatchObject(expected)
  expect(session.oldSystemToken).toBe('old')
  expect(tokenStorage.get(TOKEN_KEY)).toBe('')
})

const form = { telephone: '13800000001', systemType: 6, versionNumber: '' }

it('signs in with both systems and hands the session to the host', async () => {
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  replies.doLogin = { state: '1', data: { token: 'old', sessionUser: { telephone: '13800000001' } } }
  replies.getAuthorization = { code: 0, data: { access_token: 'access', user_id: 5 } }
  expect(await useUserInfoStore().login(form)).toBe(true)
  expect(JSON.parse(String(sent.getAuthorization))).toMatchObject({ systemType: '6', sourceType: '16' })
  // The text is compared as a whole, so the order of the fields counts, and the numeric `user_id`
  // has to arrive as "5".
  expect(host.loginSuccess).toHaveBeenCalledExactlyOnceWith('{"telephone":"13800000001","newUserId":"5"}', 'access', 'old')
})

it('has not signed in when the old system gives no token', async () => {
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  // The empty token ends the sign-in before `authorizeTeacher`, so the authorisation reply of the
  // test above is not used.
  replies.doLogin = { state: '1', data: { token: '', sessionUser: {} } }
  expect(await useUserInfoStore().login(form)).toBe(false)
  expect(useUserInfoStore()).toMatchObject({ token: '', userInfo: null })
  expect(host.loginSuccess).not.toHaveBeenCalled()
})

it('signs nobody in when the old system gives no token', async () => {
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  replies.getToken = { code: 0, data: '' }
  const tokens = { code: 0, data: { access_token: 'access', refresh_token: 'refresh' } }
  expect(await signInWithTokens(async () => tokens)).toBe(false)
  expect(useUserInfoStore()).toMatchObject({ token: '', oldSystemToken: '', userInfo: null })
  expect(host.loginSuccess).not.toHaveBeenCalled()
})

it('keeps the teacher who is signed in when another one is refused half-way', async () => {
  const teacher = { token: 'access', oldSystemToken: 'old', userInfo: { userName: 'A' } }
  useUserInfoStore().setSession(teacher)
  replies.doLogin = { state: '1', data: { token: 'other', sessionUser: { userName: 'B' } } }
  replies.getAuthorization = { code: 1, msg: '' }
  // The old system has already accepted B when the authorisation is refused. Nothing of B may be
  // in the store by then.
  await expect(useUserInfoStore().login(form)).rejects.toBeTruthy()
  expect(useUserInfoStore()).toMatchObject(teacher)
  expect(tokenStorage.get(TOKEN_KEY)).toBe('access')
})
