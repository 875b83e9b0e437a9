import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { askHost, askHostPatiently, callHost, callHostPatiently, hostOffers } from './callHost'
import { useWebviewStore, WebviewEnv } from './webviewStore'

beforeEach(() => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** A Qt host that answers each question with its argument, after so many milliseconds or never. */
function startQtHost(): { asked: unknown[] } {
  const handlers = new Set<(value: unknown) => void>()
  const asked: unknown[] = []
  vi.stubGlobal('webview_qt', {
    checkFile(name: string, afterMs?: number) {
      asked.push(name)
      if (afterMs !== undefined) setTimeout(() => handlers.forEach((handle) => handle(name)), afterMs)
    },
    checkFileChanged: { connect: (handle: (value: unknown) => void) => handlers.add(handle) },
  })
  useWebviewStore().setWebviewEnv(WebviewEnv.QT)
  return { asked }
}

it('ends every call after five seconds, unless a late answer counts', async () => {
  vi.stubGlobal('webBrowserObj', { openApp: () => new Promise((resolve) => { setTimeout(resolve, 8000, 'late') }) })
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  const ended: string[] = []
  const calls = { callHost, askHost, callHostPatiently, askHostPatiently }
  for (const [name, call] of Object.entries(calls)) void call('openApp').then((answer) => ended.push(`${name}: ${String(answer)}`))
  await vi.advanceTimersByTimeAsync(5000)
  expect(ended).toEqual(['callHost: undefined', 'askHost: undefined'])
  await vi.advanceTimersByTimeAsync(3000)
  expect(ended.slice(2)).toEqual(['callHostPatiently: late', 'askHostPatiently: late'])
})

it('ends calls where the Qt channel never opens', async () => {
  vi.stubGlobal('qt', { webChannelTransport: { send: vi.fn() } })
  useWebviewStore().setWebviewEnv(WebviewEnv.QT)
  const ended = Promise.all([hostOffers('openApp'), callHost('openApp'), askHost('getUsbList')])
  await vi.advanceTimersByTimeAsync(5000)
  expect(await ended).toEqual([false, undefined, undefined])
})

it('gives each question its own answer on Qt, also behind one that is never answered', async () => {
  const { asked } = startQtHost()
  const answers = Promise.all([askHost('checkFile', 'a', 300), askHost('checkFile', 'b', 300), askHost('checkFile', 'c'), askHost('checkFile', 'd', 0)])
  await vi.advanceTimersByTimeAsync(299)
  expect(asked).toEqual(['a'])
  await vi.advanceTimersByTimeAsync(5400)
  expect(await answers).toEqual(['a', 'b', undefined, 'd'])
})
