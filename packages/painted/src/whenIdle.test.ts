/*
 * Scrolls every 900 ms, just short of the rest that `whenIdle` waits for, and checks that its work
 * runs once.
 */
import { expect, it, vi } from 'vitest'
import { whenIdle } from './whenIdle'

it.each([
  ['once the teacher has scrolled', 5, 1100],
  ['in the end also when the teacher never rests', 11, 200],
])('begins %s', (_when, steps, restMs) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'requestIdleCallback'] })
  const work = vi.fn()
  whenIdle(work)
  for (let step = 0; step < steps; step++) {
    vi.advanceTimersByTime(900)
    document.body.dispatchEvent(new Event('scroll'))
  }
  expect(work).not.toHaveBeenCalled()
  // Five scrolls end at 4500 ms, so rest comes at 5500. Eleven end at 9900: the limit of 10,000
  // comes before the rest at 10,900.
  vi.advanceTimersByTime(restMs)
  expect(work).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(20_000)
  expect(work).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
