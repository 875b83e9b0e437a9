/*
 * Checks with fake timers that a token request which never settles still ends in `undefined`.
 */
import { expect, it, vi } from 'vitest'
import { initWebViewEnv } from '.'
import { askScreenSettings } from './askScreenSettings'

it('lets a screen open without settings when the host never answers', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('webBrowserObj', { getToken: () => new Promise(() => {}) })
  // Without this, `whenHostFound` would never settle, because it waits for `start`.
  void initWebViewEnv()
  const told = vi.fn()
  void askScreenSettings((host) => host.getToken(1)).then(told)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(told).toHaveBeenCalledExactlyOnceWith(undefined)
  vi.useRealTimers()
})
