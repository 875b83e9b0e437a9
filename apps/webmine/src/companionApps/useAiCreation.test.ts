import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { type UserRecord, useUserInfoStore } from '../shell/session/userInfoStore'
import { settings } from '../shell/settings'
import { useAiCreation } from './useAiCreation'

// The toasts' code would still be loading when the test has ended.
vi.mock('../ui/useToast', () => ({ useToast: () => ({ info: vi.fn(), warning: vi.fn(), error: vi.fn(), success: vi.fn() }) }))

let cases = 0

it.each([
  [{ userId: '1001' }, { userId: 1001 }, true],
  [{ schoolId: '1001' }, { userId: 1001, schoolId: 11 }, false],
  [{ host: location.host }, {}, true],
  [{}, { userId: 1001, telephone: '' }, false],
])('opens the assistant with the settings %j to %j: %s', async (invited, teacher, isOpened) => {
  setActivePinia(createPinia())
  useUserInfoStore().setUserInfo(teacher as UserRecord)
  Object.assign(settings.aiCreation, { userId: '', telephone: '', schoolId: '', host: '', ...invited })
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  // Each case comes after a while; what follows at once is the rest of a double press.
  vi.spyOn(performance, 'now').mockReturnValue(cases += 1000)
  useAiCreation().create()
  useAiCreation().create()
  expect(open).toHaveBeenCalledTimes(Number(isOpened))
})
