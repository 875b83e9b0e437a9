/*
 * Calls the published page function as a host would and counts how often the registered insert
 * handler runs.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { getAndroidMethodsManager } from './AndroidMethodsManager'

afterEach(() => vi.useRealTimers())

const press = () => (window as unknown as Record<string, () => unknown>).webview_android_noticeInsert!()

it('inserts once for a double press on the host\'s button, and again for the next press', () => {
  vi.useFakeTimers()
  const insert = vi.fn()
  const manager = getAndroidMethodsManager()
  manager.initialize()
  manager.registerInsertMethod(insert)
  // The swallowed second press answers like the first, since `run` turns `undefined` into the
  // success code.
  expect([press(), press()]).toEqual(['1', '1'])
  expect(insert).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1000)
  press()
  expect(insert).toHaveBeenCalledTimes(2)
  // Something else has been chosen.
  window.dispatchEvent(new PointerEvent('pointerdown'))
  // The clock hasn't moved since the last press, so only the pointer event lets this one through.
  press()
  expect(insert).toHaveBeenCalledTimes(3)
})
