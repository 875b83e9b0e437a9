import { ElMessage } from 'element-plus'
import { beforeEach, expect, it, vi } from 'vitest'
import { addReviews, signIn } from '../classStudent/services'
import { getStudents } from '../layout/services'
import { fakeClassService, success } from './fakeClassService'
import { dropSession, forgetTeacher } from './heldSession'
import { getSessionUserByToken, warnOfRefusal } from './http'
import { LocalI18n } from './locale/LocalI18n'
import { router } from './router'

const inClass = { schoolId: 11, clazzId: 101 }
const praise = () => addReviews({ clazzId: 101, dictId: 1, studentIds: [7] })

let sessions = 0

beforeEach(() => {
  dropSession()
  forgetTeacher()
  localStorage.setItem('token', `"t${++sessions}"`)
  localStorage.setItem('loginData', '{}')
})

it('asks with the stored token in the language of the host, even one without texts', async () => {
  const service = fakeClassService({ getStudents: [success()] })
  await LocalI18n.getInstance().changeLocale('de')
  await getStudents(inClass)
  expect(service.to('getStudents')[0]).toMatchObject({
    url: expect.stringMatching(/getStudents\?schoolId=11&clazzId=101$/),
    headers: { token: 't1', 'Accept-Language': 'de' },
  })
})

it('sends a correction as an encoded query without a body', async () => {
  const service = fakeClassService({ signIn: [success()] })
  await signIn({ checkUserId: 12, checkUuid: 'a&b=c', signInStatus: 0 })
  expect(service.to('signIn')[0]).toMatchObject({
    method: 'post',
    url: expect.stringMatching(/signIn\?checkUserId=12&checkUuid=a%26b%3Dc&signInStatus=0$/),
    body: undefined,
  })
})

it.each([
  ['the state as a text', { state: '106', code: '过期' }],
  ['the state as a number', { state: 106, code: '过期' }],
  ['a header', { headers: { sessionstatus: 'timeout' }, data: { state: '1', code: '过期' } }],
])('ends the session that %s declares expired, and tells it once', async (_case, reply) => {
  const LoginFailure = vi.fn()
  vi.stubGlobal('webBrowserObj', { LoginFailure })
  const error = vi.spyOn(ElMessage, 'error')
  const warning = vi.spyOn(ElMessage, 'warning')
  fakeClassService({ getStudents: [reply] })
  warnOfRefusal(await getStudents(inClass))
  expect(error).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: '过期' }))
  expect(warning).not.toHaveBeenCalled()
  expect(localStorage.getItem('token') ?? localStorage.getItem('loginData')).toBeNull()
  expect(LoginFailure).toHaveBeenCalledExactlyOnceWith('1')
})

it.each([
  ['that has no token, once', async () => '', 1],
  ['that stays silent, not at all', () => new Promise(() => {}), 0],
])('tells a host %s, that nobody is signed in', async (_case, getToken, times) => {
  vi.useFakeTimers()
  const LoginFailure = vi.fn()
  vi.stubGlobal('webBrowserObj', { LoginFailure, getToken })
  // The last teacher may still stand there.
  localStorage.removeItem('token')
  const nobody = { state: '106', code: '请登录' }
  fakeClassService({ getSessionUserByToken: [nobody, nobody] })
  for (const _visit of ['first', 'again']) {
    void getSessionUserByToken()
    await vi.advanceTimersByTimeAsync(6000)
  }
  expect(LoginFailure.mock.calls).toEqual(Array.from({ length: times }, () => ['1']))
  vi.useRealTimers()
})

it.each([
  ['/tovin/classManagement/musical', 'timeout of 13000ms exceeded', 'Request timeout'],
  ['/tovin/classManagement/smartCount', 'timeout of 13000ms exceeded', 'Request failed'],
  ['/tovin/classManagement/musical', 'Network Error', 'Request failed'],
])('tells on %s of "%s": %s', async (path, cause, told) => {
  await LocalI18n.getInstance().changeLocale('en-US')
  const info = vi.spyOn(ElMessage, 'info')
  fakeClassService({ getStudents: [Promise.reject(new Error(cause))] })
  vi.spyOn(router.currentRoute, 'value', 'get').mockReturnValue({ ...router.currentRoute.value, path })
  await expect(getStudents(inClass)).rejects.toThrow(cause)
  expect(info).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: told }))
})

it('leaves it to the next teacher to use what they have stored', async () => {
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  localStorage.setItem('loginData', '{"userId":1}')
  const getToken = vi.fn(async () => '')
  vi.stubGlobal('webBrowserObj', { LoginFailure: vi.fn(), getToken })
  const expired = { state: '106', code: '过期' }
  const service = fakeClassService({ addReviews: [expired, expired], getSessionUserByToken: [success({ sessionUser: { userId: 2 } })] })
  await praise()
  localStorage.setItem('token', '"of another"')
  getToken.mockResolvedValue('of another')
  await praise()
  expect(service.to('addReviews').map(({ headers }) => headers.token)).toEqual([`t${sessions}`, undefined])
  expect(reload).toHaveBeenCalledOnce()
})

it.each([
  ['sends a request again', 1, 'next', '1'],
  ['sends nothing in the name of another teacher', 2, undefined, '106'],
])('%s when somebody has signed in elsewhere', async (_case, userId, again, state) => {
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  localStorage.setItem('loginData', '{"userId":1}')
  const LoginFailure = vi.fn()
  vi.stubGlobal('webBrowserObj', { LoginFailure, getToken: async () => `next${userId}` })
  const service = fakeClassService({
    addReviews: [{ state: '106', code: '过期' }, success()],
    getSessionUserByToken: [success({ sessionUser: { userId } })],
  })
  const result = await praise()
  expect(result.state).toBe(state)
  expect(service.to('addReviews').slice(1)).toMatchObject(again ? [{ headers: { token: `next${userId}` }, body: { studentIds: [7] } }] : [])
  expect(reload).toHaveBeenCalledTimes(again ? 0 : 1)
  expect(LoginFailure).not.toHaveBeenCalled()
})
