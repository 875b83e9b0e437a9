/*
 * Drives the countdown with fake timers, inside an effect scope that plays the component: stopping
 * the scope ends the countdown as unmounting would. The checks cover the last moment before the
 * end, the return to the first count, and starts that come twice or too late.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { type CountdownOptions, useCodeCountdown } from '.'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

function count(options?: CountdownOptions) {
  const scope = effectScope()
  return { scope, countdown: scope.run(() => useCodeCountdown(options))! }
}

// The first count stands for a second too: 60 down to 0 takes 61 seconds, 5 down to 1 takes 5.
it.each([
  ['a code', {}, 61],
  ['a code on a phone', { last: 1 }, 60],
  ['the way back', { from: 5, last: 1 }, 5],
])('waits for %s and begins anew', (_what, options, seconds) => {
  const onEnd = vi.fn()
  const { countdown } = count({ ...options, onEnd })
  countdown.start()
  vi.advanceTimersByTime(seconds * 1000 - 1)
  expect(countdown).toMatchObject({ state: 1, count: 'last' in options ? 1 : 0 })
  vi.advanceTimersByTime(1)
  expect(countdown).toMatchObject({ state: 0, count: 'from' in options ? 5 : 60 })
  vi.advanceTimersByTime(90_000)
  expect(onEnd).toHaveBeenCalledTimes(1)
})

it('ends with its form, and a second start begins at the first count', () => {
  const onEnd = vi.fn()
  const { scope, countdown } = count({ from: 5, onEnd })
  countdown.start()
  vi.advanceTimersByTime(3000)
  countdown.start()
  expect(countdown.count).toBe(5)
  vi.advanceTimersByTime(2000)
  // A timer left over from the first start would count along, and show 1 here.
  expect(countdown.count).toBe(3)
  scope.stop()
  vi.advanceTimersByTime(90_000)
  // An answer that the form had waited for comes late.
  countdown.start()
  vi.advanceTimersByTime(90_000)
  expect(onEnd).not.toHaveBeenCalled()
})
