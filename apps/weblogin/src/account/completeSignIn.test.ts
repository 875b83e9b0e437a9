/*
 * Checks what completeSignIn requests, stores and returns when a teacher follows another, when the
 * old system gives no token and when two sign-ins overlap. The requests are replaced by spies on
 * signInRequest.get, and the results are read from the Pinia stores, which start fresh for each
 * test.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { signInRequest } from '../shell/http/signInRequest'
import { useAccessStore } from '../shell/stores/access'
import { useUserStore } from '../shell/stores/user'
import { completeSignIn, SignInOutcome } from './completeSignIn'

beforeEach(() => setActivePinia(createPinia()))

/**
 * The teacher's name serves as the access token, so a request's Authorization header tells whose
 * sign-in sent it.
 */
const tokensOf = (teacher: string) => async () => ({ access_token: teacher, refresh_token: 'refresh' })

it('asks for the new teacher without naming the school of the last one', async () => {
  const user = useUserStore()
  user.setUserInfo({ schoolId: 11 })
  useAccessStore().setAccessToken('last')
  const asked: unknown[] = []
  vi.spyOn(signInRequest, 'get').mockImplementation(async (_url, options) => {
    asked.push(options)
    return { schoolId: 12 }
  })
  expect(await completeSignIn(tokensOf('next'))).toBe(SignInOutcome.NoHost)
  // Two requests, for the old-system token and for the school, both carry the new token and no
  // school id.
  expect(asked).toEqual(Array.from({ length: 2 }, () => ({ skipToken: true, headers: { Authorization: 'Bearer next' } })))
  expect(user.userInfo?.schoolId).toBe(12)
})

it('keeps the new tokens when the old system gives none, and hands over nothing', async () => {
  // The empty answer to the first request, for the old-system token, already ends the sign-in.
  vi.spyOn(signInRequest, 'get').mockResolvedValue('')
  expect(await completeSignIn(tokensOf('Wang'))).toBe(SignInOutcome.NoOldToken)
  expect(useAccessStore()).toMatchObject({ accessToken: 'Wang', refreshToken: 'refresh', oldAccessToken: null })
})

it.each([
  ['its tokens', 0],
  ['its old-system token', 1],
  ['its teacher', 2],
])('hands over nothing of a sign-in that waits for %s when the next one begins', async (_what, step) => {
  let release!: () => void
  // The executor runs at once, so `release` is set before it is called below.
  const late = new Promise<void>((resolve) => { release = resolve })
  const answer = (teacher: string, own: number) => (teacher === 'Wang' && own === step ? late : Promise.resolve())
  vi.spyOn(signInRequest, 'get').mockImplementation(async (url, options) => {
    const teacher = options!.headers!.Authorization!.replace('Bearer ', '')
    const isToken = url.includes('getToken')
    await answer(teacher, isToken ? 1 : 2)
    return isToken ? `old of ${teacher}` : { userName: teacher }
  })
  // completeSignIn takes its number before its first await, so Wang's is the earlier one although
  // nobody awaits it yet.
  const abandoned = completeSignIn(() => answer('Wang', 0).then(tokensOf('Wang')))
  await Promise.resolve()
  expect(await completeSignIn(tokensOf('Emily'))).toBe(SignInOutcome.NoHost)
  // Comes after Emily's session is stored, so whatever of Wang's still waits on `late` ends last
  // and must not overwrite it.
  release()
  expect(await abandoned).toBe(SignInOutcome.Overtaken)
  expect(useAccessStore()).toMatchObject({ accessToken: 'Emily', oldAccessToken: 'old of Emily' })
  expect(useUserStore().userInfo).toEqual({ userName: 'Emily' })
})
