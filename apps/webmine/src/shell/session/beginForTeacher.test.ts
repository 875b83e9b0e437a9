import { createPinia, defineStore, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { beginForTeacher } from './beginForTeacher'
import { useUserInfoStore } from './userInfoStore'

const usePlaceStore = defineStore('place', { state: () => ({ userId: '', folder: '' }) })

it.each([
  ['the same teacher', 1001, 1001, '三年级语文'],
  ['the same teacher, whom the host named late', undefined, 1001, '三年级语文'],
  ['the next teacher', 1001, 1002, ''],
  ['somebody unknown', 1001, undefined, ''],
])('keeps a place for its teacher alone: %s', async (_case, atFirst, then, kept) => {
  setActivePinia(createPinia())
  const session = useUserInfoStore()
  const sign = (userId?: number) => session.setUserInfo(userId ? { userId } : null)
  sign(atFirst)
  const page = effectScope()
  page.run(() => beginForTeacher(usePlaceStore()))
  usePlaceStore().folder = '三年级语文'
  sign(1001)
  await nextTick()
  sign(then)
  await nextTick()
  page.stop()
  expect(effectScope().run(() => beginForTeacher(usePlaceStore()))).toBe(!kept)
  expect(usePlaceStore().folder).toBe(kept)
})
