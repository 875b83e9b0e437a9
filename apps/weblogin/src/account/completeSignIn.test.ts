import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { signInRequest } from '../shell/http/signInRequest'
import { useUserStore } from '../shell/stores/user'
import { completeSignIn, SignInOutcome } from './completeSignIn'

it('asks for the new teacher without naming the school of the last one', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  user.setUserInfo({ schoolId: 11 })
  const schools: unknown[] = []
  vi.spyOn(signInRequest, 'get').mockImplementation(async () => {
    schools.push(user.userInfo?.schoolId)
    return { schoolId: 12 }
  })
  expect(await completeSignIn('access', 'refresh')).toBe(SignInOutcome.NoHost)
  expect([...schools, user.userInfo?.schoolId]).toEqual([undefined, undefined, 12])
})
