import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { useTeacherKey, useUserInfoStore } from './userInfoStore'

it('begins anew for another teacher only, also after an expired session', async () => {
  setActivePinia(createPinia())
  const key = effectScope().run(() => useTeacherKey())!
  const keys: number[] = []
  for (const userId of [1001, undefined, 1001, undefined, 1002, 1003]) {
    useUserInfoStore().setUserInfo(userId ? { userId } : null)
    await nextTick()
    keys.push(key.value)
  }
  expect(keys).toEqual([1, 1, 1, 1, 2, 3])
})
