import { type AxiosAdapter, AxiosError } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { loadLocale } from '../locale/i18n'
import { useAccessStore } from '../stores/access'
import { useUserStore } from '../stores/user'
import { createSignInRequestClient } from './signInRequest'

const toast = vi.hoisted(() => vi.fn())
vi.mock('../useMessage', () => ({ useMessage: () => ({ error: toast }) }))

beforeEach(async () => {
  toast.mockClear()
  setActivePinia(createPinia())
  useAccessStore().$patch({ accessToken: 'access', oldAccessToken: 'old' })
  useUserStore().setUserInfo({ schoolId: 11 })
  await loadLocale('zh-CN')
})

function clientAnswering(status: number, data?: unknown) {
  const adapter = vi.fn<AxiosAdapter>(async (config) => {
    const response = { status, statusText: '', headers: {}, config: config as never, data }
    if (status === 0) throw new AxiosError('Network Error', 'ERR_NETWORK', config as never)
    if (status >= 400) throw new AxiosError('Request failed', '', config as never, undefined, response)
    return response
  })
  return { client: createSignInRequestClient('/api', { adapter }), adapter }
}

it.each([
  ['a refused request', 200, { code: 1, msg: '', message: 'm' }, ['m']],
  ['an expired old-system token', 200, { state: '106', code: '请重新登录' }, ['请重新登录']],
  ['an unknown code', 200, { code: '0' }, []],
  ['a dead network', 0, undefined, ['网络异常，请检查您的网络连接后重试。']],
  ['a failure with an empty text', 500, { error: '', message: 'x' }, ['内部服务器错误，请稍后再试。']],
  ['an expired session', 424, {}, ['内部服务器错误，请稍后再试。', '登录已过期，请重新登录']],
])('rejects %s with its reply, once the teacher has read why', async (_case, status, reply, toasts) => {
  const { client } = clientAnswering(status, reply)
  const rejection = await client.get('/user').then(() => undefined, (reason: unknown) => reason)
  expect(rejection).toBeDefined()
  if (reply) expect(rejection).toEqual(reply)
  expect(toast.mock.calls.flat()).toEqual(toasts)
  expect(useAccessStore().accessToken).toBe(status === 424 ? null : 'access')
})

it('sends tokens, school and language, but nothing of them when told to skip', async () => {
  const { client, adapter } = clientAnswering(200, { code: 0, data: 'done' })
  expect(await client.get('user')).toBe('done')
  await client.get('/login', { skipToken: true })
  const [first, second] = adapter.mock.calls.map(([request]) => request.headers.toJSON())
  expect(first).toMatchObject({ Authorization: 'Bearer access', campusId: '11', 'Accept-Language': 'zh-CN,zh;q=0.9' })
  expect(first).not.toHaveProperty('token')
  expect(Object.keys(second!)).not.toEqual(expect.arrayContaining(['Authorization']))
})

it('signs in behind a session that has expired, without a word about it', async () => {
  const { client, adapter } = clientAnswering(200, { code: 0, data: 'tokens' })
  const expired = clientAnswering(424).adapter.getMockImplementation()!
  adapter.mockImplementationOnce(expired).mockImplementationOnce(expired)
  // The QR code is asked for meanwhile.
  expect(await Promise.all([client.post('/login'), client.get('/qrcode')])).toEqual(['tokens', 'tokens'])
  expect(adapter.mock.calls.map(([request]) => request.headers.has('Authorization'))).toEqual([true, true, false, false])
  expect(toast).not.toHaveBeenCalled()
})
