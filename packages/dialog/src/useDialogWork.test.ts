import { afterEach, expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useDialogWork } from './useDialogWork'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

function openDialog() {
  const isOpen = ref(true)
  const close = vi.fn(() => { isOpen.value = false })
  return { isOpen, close, ...effectScope().run(() => useDialogWork(isOpen, () => 'Delete', close))! }
}

it.each([
  ['goes well', () => Promise.resolve(), true],
  ['asks to stay open', () => Promise.resolve(false), false],
  ['fails', () => Promise.reject(new Error('refused')), false],
  ['throws at once', () => { throw new Error('broken') }, false],
])('closes a dialog only when it should: its work %s', async (_case, work, closes) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { isOpen, isWorking, run } = openDialog()
  await run(work)
  expect([isWorking.value, isOpen.value]).toEqual([false, !closes])
})

it('works once, and leaves alone the dialog that was opened since', async () => {
  vi.useFakeTimers()
  const { isOpen, isWorking, run } = openDialog()
  const work = vi.fn(() => new Promise((resolve) => { setTimeout(resolve, 20) }))
  const first = run(work)
  void run(work)
  vi.advanceTimersByTime(1)
  expect(isWorking.value).toBe(true)
  isOpen.value = false
  isOpen.value = true
  expect(isWorking.value).toBe(false)
  await vi.runAllTimersAsync()
  await first
  expect(work).toHaveBeenCalledTimes(1)
  expect(isOpen.value).toBe(true)
})
