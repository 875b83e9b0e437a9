/*
 * Holds a limit of 1000 ms against answers and failures on either side of it, on fake timers. What
 * comes in time passes through; after the limit comes undefined, or what the third argument gives
 * or throws.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { inTime } from './index.ts'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

/**
 * `act` runs only after the delay, so one that throws makes a promise that rejects late.
 */
const after = <Value>(delayMs: number, act: () => Value) => new Promise((resolve) => { setTimeout(resolve, delayMs) }).then(act)
const refuse = () => { throw new Error('refused') }
const giveUp = () => { throw new Error('too late') }

it.each([
  ['an answer in time', () => inTime(after(999, () => 'answer'), 1000), 'answer'],
  ['an answer that is there', () => inTime('answer', 1000), 'answer'],
  ['a failure in time', () => inTime(after(999, refuse), 1000), new Error('refused')],
  ['nothing after the limit', () => inTime(after(1001, () => 'answer'), 1000), undefined],
  ['what stands in for a late answer', () => inTime(after(1001, () => 'answer'), 1000, () => 'other'), 'other'],
  ['the error that stands in for a late answer', () => inTime(after(1001, () => 'answer'), 1000, giveUp), new Error('too late')],
])('gives %s', async (_case, wait, expected) => {
  const settled = vi.fn()
  // One spy takes value and error alike, and the check below allows it a single call.
  void wait().then(settled, settled)
  await vi.advanceTimersByTimeAsync(1000)
  expect(settled).toHaveBeenCalledExactlyOnceWith(expected)
})

it('leaves no timer behind, and swallows a failure that comes too late', async () => {
  await inTime('answer', 1000)
  await expect(inTime(Promise.reject(new Error('refused')), 1000)).rejects.toThrow('refused')
  // Both the answer and the failure must have cleared the timer of the limit by now.
  expect(vi.getTimerCount()).toBe(0)
  const late = inTime(after(2000, refuse), 1000)
  // A rejection that nobody handles would fail the run.
  await vi.advanceTimersByTimeAsync(3000)
  expect(await late).toBeUndefined()
})
