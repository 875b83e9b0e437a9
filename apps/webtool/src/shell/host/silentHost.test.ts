import { expect, it, vi } from 'vitest'
import { initWebViewEnv } from '.'
import { getWebServerUrl, WebServerType } from '../getWebServerUrl'
import { askScreenSettings } from './askScreenSettings'

const silence = () => new Promise(() => {})

it.each<[string, () => Promise<unknown>, unknown]>([
  ['a screen open without its settings', () => askScreenSettings((host) => host.getToken(1)), undefined],
  ['a teacher insert without the address of a web server', () => getWebServerUrl(WebServerType.PREPARED_INSTRUCTION), ''],
])('lets %s when the host never answers', async (_what, ask, expected) => {
  vi.useFakeTimers()
  vi.stubGlobal('webBrowserObj', { getToken: silence, getWebServerUrl: silence })
  void initWebViewEnv()
  const told = vi.fn()
  void ask().then(told)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(told).toHaveBeenCalledExactlyOnceWith(expected)
  vi.useRealTimers()
})
