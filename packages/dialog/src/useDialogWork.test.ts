import { afterEach, expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useDialogWork } from './useDialogWork'

afterEach(() => { vi.restoreAllMocks() })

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

it('leaves alone the dialog that was opened since', async () => {
  const { isOpen, isWorking, run } = openDialog()
  const first = run(() => new Promise((resolve) => { setTimeout(resolve) }))
  expect(isWorking.value).toBe(true)
  isOpen.value = false
  isOpen.value = true
  expect(isWorking.value).toBe(false)
  await first
  expect(isOpen.value).toBe(true)
})
