import { createPinia, setActivePinia } from 'pinia'
import { afterEach, expect, it, vi } from 'vitest'

vi.hoisted(() => {
  // The bridge is made with the page.
  Object.assign(window, { webBrowserObj: new Proxy({}, { get: () => () => new Promise(() => {}) }) })
  vi.useFakeTimers()
})

const { webviewBridge } = await import('./index')
const { readSystemData } = await import('../../account/systemData')
const { useAccountHistory } = await import('../../signIn/accountHistory')
const { syncHostSession } = await import('../syncHostSession')

afterEach(() => { vi.clearAllTimers() })

const history = useAccountHistory()

it.each([
  ['describes no client', readSystemData, 5],
  ['lets a sign-in go on behind a USB drive', () => webviewBridge.bindUsb('{}'), 5],
  ['frees the buttons of the providers', () => webviewBridge.thirdPartyLogin('https://accounts.test'), 5],
  ['still remembers accounts on the page', () => history.load().then(() => history.remember('lin@school.test', '')), 10],
  ['still hears the host change the language', syncHostSession, 15],
])('%s when the host never answers', async (_case, act, seconds) => {
  setActivePinia(createPinia())
  let isOver = false
  void Promise.resolve(act()).then(() => { isOver = true })
  await vi.advanceTimersByTimeAsync(seconds * 1000)
  expect(isOver).toBe(true)
})

it('has kept the account, and published the page functions', () => {
  expect(history.entries.value).toMatchObject([{ account: 'lin@school.test' }])
  expect(window).toHaveProperty('webBrowserObj_update_language')
})
