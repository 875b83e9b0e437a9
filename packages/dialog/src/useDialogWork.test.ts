/*
 * Runs a dialog's work against a bare open flag that `close` clears, and checks when the dialog
 * closes and what is told. The second test opens the dialog anew while the first work is still
 * under way.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useDialogWork } from './useDialogWork'

afterEach(() => { vi.useRealTimers() })

function openDialog() {
  const isOpen = ref(true)
  const close = vi.fn(() => { isOpen.value = false })
  const tellFailure = vi.fn()
  return { isOpen, tellFailure, ...effectScope().run(() => useDialogWork(isOpen, close, tellFailure))! }
}

// Each row gives the work, whether the dialog closes, and how many failures are told.
it.each([
  ['goes well', () => Promise.resolve(), true, 0],
  ['asks to stay open', () => Promise.resolve(false), false, 0],
  ['fails', () => Promise.reject(new Error('refused')), false, 1],
  ['throws at once', () => { throw new Error('broken') }, false, 1],
])('closes a dialog only when it should: its work %s', async (_case, work, closes, failures) => {
  const { isOpen, isWorking, run, tellFailure } = openDialog()
  expect(await run(work)).toBe(closes)
  expect([isWorking.value, isOpen.value]).toEqual([false, !closes])
  expect(tellFailure).toHaveBeenCalledTimes(failures)
})

it('works once, and leaves alone the dialog that was opened since', async () => {
  vi.useFakeTimers()
  const { isOpen, isWorking, run } = openDialog()
  const work = vi.fn(() => new Promise((resolve) => { setTimeout(resolve, 20) }))
  const first = run(work)
  void run(work)
  // The busy sign waits for a timer of its own, so some time must pass before it shows.
  vi.advanceTimersByTime(1)
  expect(isWorking.value).toBe(true)
  isOpen.value = false
  // The watcher runs synchronously and sees both changes. The flag ends as it began, yet the
  // dialog counts as another one, which the first work must not close.
  isOpen.value = true
  expect(isWorking.value).toBe(false)
  await vi.runAllTimersAsync()
  await first
  expect(work).toHaveBeenCalledTimes(1)
  expect(isOpen.value).toBe(true)
})
