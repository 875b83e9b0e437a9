/*
 * Puts questions to a host whose promises never settle, on fake timers, so that seconds of
 * patience pass at once. The single test follows one timeline: 5000 ms of silence, a question that
 * is answered within 500 ms, then the late token, after which an answer that takes 3000 ms is
 * waited for again.
 */
import { WebServerType } from '@teaching/host'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { initWebViewEnv } from '.'
import { getWebServerUrl } from '../getWebServerUrl'
import { askHost } from './askHost'
import { askScreenSettings } from './askScreenSettings'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

const silence = () => new Promise<never>(() => {})
const after = (ms: number, answer: string) => new Promise<string>((resolve) => { setTimeout(resolve, ms, answer) })

it('waits for a silent host once, and listens again when it speaks', async () => {
  const host = { getToken: () => after(6000, 'token'), getWebServerUrl: silence, getChartData: silence as () => Promise<string> }
  vi.stubGlobal('webBrowserObj', host)
  void initWebViewEnv()
  const told = vi.fn()
  void askScreenSettings(silence).then(told)
  void askHost((facade) => facade.getChartData()).then(told)
  await vi.advanceTimersByTimeAsync(5000)
  expect(told.mock.calls).toEqual([[undefined], [undefined]])

  void getWebServerUrl(WebServerType.PREPARED_INSTRUCTION).then(told)
  await vi.advanceTimersByTimeAsync(500)
  expect(told).toHaveBeenLastCalledWith('')

  // The clock now stands at 5000 + 500 + 500 = 6000 ms, the delay after which `getToken` answers.
  await vi.advanceTimersByTimeAsync(500)
  host.getChartData = () => after(3000, 'chart')
  void askHost((facade) => facade.getChartData()).then(told)
  await vi.advanceTimersByTimeAsync(3000)
  expect(told).toHaveBeenLastCalledWith('chart')
})
