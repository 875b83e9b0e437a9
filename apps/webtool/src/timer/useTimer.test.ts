/*
 * Runs the timer and its digit arithmetic on a fake clock, so that minutes pass at once. Each
 * timer is made inside an effect scope, because it registers a cleanup and there is no component
 * to own it. Advancing the clock also fires what is due, whereas setting the system time moves the
 * clock alone, as for a sleeping window.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { decrease, increase, stopwatchDigits, toDigits, toSeconds } from './timeDigits'
import { useTimer } from './useTimer'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

function open() {
  const onEnd = vi.fn<() => void>()
  return { ...effectScope().run(() => useTimer(onEnd))!, onEnd }
}

it('sets a time from 00:00 to 99:59', () => {
  const time = toDigits(59)
  // The tens of seconds go from 5 to 0 without a carry: 00:59 becomes 00:09.
  expect(toSeconds(increase(time, 'multiSecond'))).toBe(9)
  expect(toSeconds(increase(toDigits(9), 'second'))).toBe(0)
  expect(toSeconds(decrease(time, 'minute'))).toBe(59)
  expect(stopwatchDigits(100 * 3600 + 62)).toEqual(['100', '01', '02'])
})

it('ends a countdown as many seconds after the start as were set, also through a pause and a long sleep', () => {
  const timer = open()
  timer.start()
  vi.advanceTimersByTime(170_999)
  // Of the first 180 seconds 170 whole ones have passed, which leaves 10; one millisecond later it
  // is 9.
  expect([timer.digits.value, timer.isUrgent.value]).toEqual([['0', '0', '1', '0'], false])
  vi.advanceTimersByTime(1)
  expect(timer.isUrgent.value).toBe(true)
  timer.pause()
  vi.advanceTimersByTime(60_000)
  timer.start()
  // The window is woken late.
  vi.setSystemTime(Date.now() + 8000)
  vi.advanceTimersByTime(999)
  expect(timer.isEnd.value).toBe(false)
  vi.advanceTimersByTime(1)
  // Nine seconds were left at the restart, and 8 slept plus 1 waited use them up. The digits rest
  // at 1 although the countdown is over.
  expect([timer.isEnd.value, timer.digits.value]).toEqual([true, ['0', '0', '0', '1']])
  expect(timer.onEnd).toHaveBeenCalledOnce()
})

it('stays with what is under way, and begins anew with the other', () => {
  const timer = open()
  timer.choose('stopwatch')
  timer.start()
  vi.advanceTimersByTime(61_000)
  timer.pause()
  timer.choose('countdown')
  expect([timer.mode.value, timer.digits.value]).toEqual(['stopwatch', ['00', '01', '01']])
  timer.reset()
  timer.choose('countdown')
  // Three presses take the fresh 03:00 to 00:00, which is nothing to count.
  for (let press = 0; press < 3; press++) timer.decrease('minute')
  expect(timer.start()).toBe(false)
})
