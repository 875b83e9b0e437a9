/*
 * Checks when the key of the pages counts up: for another teacher, and for a host's session that
 * comes after the wait was given up.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { expectSession, sessionReady } from './sessionReady'
import { useTeacherKey, useUserInfoStore } from './userInfoStore'

it('begins anew for another teacher only, also after an expired session', async () => {
  setActivePinia(createPinia())
  const key = effectScope().run(() => useTeacherKey())!
  const keys: number[] = []
  // The watcher skips undefined and remembers 1001, so its return changes nothing; 1002 and 1003
  // add one each.
  for (const userId of [1001, undefined, 1001, undefined, 1002, 1003]) {
    useUserInfoStore().setUserInfo(userId ? { userId } : null)
    await nextTick()
    keys.push(key.value)
  }
  expect(keys).toEqual([1, 1, 1, 1, 2, 3])
})

it('lets requests fail once a host is silent, and begins pages anew when its session comes after all', async () => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  const key = effectScope().run(() => useTeacherKey())!
  expectSession(new Promise((resolve) => { setTimeout(resolve, 8000) }))
  const early = sessionReady().catch(() => 'given up')
  await vi.advanceTimersByTimeAsync(5000)
  expect(await early).toBe('given up')
  // The rejected promise stays in place until the host answers, so later requests fail at once.
  await expect(sessionReady()).rejects.toThrow()
  expect(key.value).toBe(1)
  // At 8000 ms the host answers, `hasComeLate` turns true and the key goes to 2.
  await vi.advanceTimersByTimeAsync(3000)
  await sessionReady()
  expect(key.value).toBe(2)
  vi.useRealTimers()
})
