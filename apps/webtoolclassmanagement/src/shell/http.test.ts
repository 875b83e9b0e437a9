import { ElMessage } from 'element-plus'
import { beforeEach, expect, it, vi } from 'vitest'
import { signIn } from '../classStudent/services'
import { getStudents } from '../layout/services'
import { fakeClassService, success } from './fakeClassService'
import { warnOfRefusal } from './http'
import { LocalI18n } from './locale/LocalI18n'
import { router } from './router'

const inClass = { schoolId: 11, clazzId: 101 }

beforeEach(() => {
  localStorage.setItem('token', '"t1"')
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
