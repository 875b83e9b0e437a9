/*
 * Plays several browser tabs in one window to check whose session a new tab would begin with.
 * `openTab` gives each its own modules and store, while all share one storage. Saving follows a
 * change of the store asynchronously, so the tests wait for `nextTick` before they read what is
 * stored.
 */
import { readLastSession } from '@teaching/session/tabSession'
import { expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import type { UserRecord } from './userInfoStore'

/** A tab of a browser: its own copy of the app, on the storage that all share. */
async function openTab() {
  // Otherwise the import would return the cached module, and all tabs would share its `lastToken`.
  vi.resetModules()
  const [{ createPinia }, { default: persistedState }, { useUserInfoStore }] =
    await Promise.all([import('pinia'), import('pinia-plugin-persistedstate'), import('./userInfoStore')])
  const pinia = createPinia().use(persistedState)
  // Pinia applies its plugins only once an app has installed it; without one nothing would be
  // saved.
  createApp({}).use(pinia)
  const session = useUserInfoStore(pinia)
  const signIn = (token: string, userName: string) => {
    session.setSession({ token, oldSystemToken: '', userInfo: { userId: userName, userName } })
    return nextTick()
  }
  return { session, signIn, stored: () => (readLastSession()?.userInfo as UserRecord | null | undefined)?.userName }
}

it('leaves the next teacher signed in when a tab from before gives its session up', async () => {
  const [old, next] = [await openTab(), await openTab()]
  await old.signIn('t1', 'Wang')
  await next.signIn('t2', 'Emily')
  // The token is still t1, so this is no new sign-in, and the stored t2 is not this tab's:
  // `setItem` leaves localStorage alone.
  old.session.updateSchoolId(7)
  await nextTick()
  expect(next.stored()).toBe('Emily')
  old.session.clear()
  await nextTick()
  expect(next.stored()).toBe('Emily')
  // t3 is unknown so far and counts as a new sign-in, which may replace Emily's.
  await old.signIn('t3', 'Wang')
  expect(next.stored()).toBe('Wang')
  old.session.clear()
  await nextTick()
  expect(next.stored()).toBeUndefined()
})

it('leaves new tabs to who has signed in last when an old tab goes on with a session of another', async () => {
  const [old, other, next] = [await openTab(), await openTab(), await openTab()]
  await old.signIn('t1', 'Wang')
  await other.signIn('t2', 'Wang')
  // A browser sends this event to the other tabs only. Here they share a window, so it is
  // dispatched by hand.
  window.dispatchEvent(new StorageEvent('storage', { storageArea: localStorage, key: 'userInfo', newValue: localStorage.getItem('userInfo') }))
  await next.signIn('t3', 'Emily')
  await old.signIn('t2', 'Wang')
  expect(old.stored()).toBe('Emily')
})

it('knows its own teacher after a reload, whoever has signed in elsewhere', async () => {
  const old = await openTab()
  await old.signIn('t1', 'Wang')
  // The tabs here also share sessionStorage, so the first one's content is set aside before the
  // second overwrites it.
  const ownStorage = { ...sessionStorage }
  await (await openTab()).signIn('t2', 'Emily')
  Object.assign(sessionStorage, ownStorage)
  const reloaded = await openTab()
  expect(reloaded.session).toMatchObject({ token: 't1', userInfo: { userName: 'Wang' } })
  expect(reloaded.stored()).toBe('Emily')
})

it('leaves the next teacher nothing of what the teaching tools have kept in the tab', async () => {
  const { session, signIn } = await openTab()
  await signIn('t1', 'Wang')
  for (const storage of [localStorage, sessionStorage]) storage.setItem('TOKEN', '"old-t1"')
  session.clear()
  expect([localStorage.getItem('TOKEN'), sessionStorage.getItem('TOKEN')]).toEqual([null, null])
})
