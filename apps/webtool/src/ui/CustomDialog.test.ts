/*
 * Mounts the dialog in the real document and checks it from there, by its buttons and the display
 * style of its overlay. The flag passed in is never written back by these tests, which shows what
 * the dialog does on its own and what only the caller can bring about.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import CustomDialog from './CustomDialog.vue'

// The queries search the whole document, so a dialog left by one test would be found by the next.
afterEach(() => { document.body.innerHTML = '' })

function open(props: Record<string, unknown> = {}, slots: Record<string, () => unknown> = {}) {
  return mount(CustomDialog, { props: { modelValue: true, ...props }, slots, global: { stubs: { SvgIcon: true, transition: false } }, attachTo: document.body })
}

const buttons = () => [...document.querySelectorAll<HTMLButtonElement>('.custom-dialog-footer button')]
const isShown = () => document.querySelector<HTMLElement>('.el-overlay')?.style.display !== 'none'

it('closes by itself, tells only so, and opens again when the caller has taken its flag back', async () => {
  const onModel = vi.fn()
  const dialog = open({ 'onUpdate:modelValue': onModel })
  await nextTick()
  expect(buttons().map((button) => button.textContent)).toEqual(['确认', '取消'])

  buttons()[0]!.click()
  await nextTick()
  // Confirming is only reported; the dialog stays open for the caller to decide.
  expect([dialog.emitted('confirm')?.length, isShown()]).toEqual([1, true])

  buttons()[1]!.click()
  await vi.waitFor(() => expect(isShown()).toBe(false))
  // Cancelling hides it while `modelValue` is still true, and no update of the model is emitted.
  expect([dialog.emitted('closedDialog')?.length, onModel.mock.calls.length]).toEqual([1, 0])

  // The flag has to drop first: setting true over true is no change and would reopen nothing.
  await dialog.setProps({ modelValue: false })
  await dialog.setProps({ modelValue: true })
  await vi.waitFor(() => expect(isShown()).toBe(true))
})

it('leaves out what the caller replaces by nothing', async () => {
  open({ showFooter: false }, { header: () => [] })
  await nextTick()
  // Without this, a dialog that failed to appear would also pass as one without buttons.
  expect(document.querySelector('.custom-dialog')).toBeTruthy()
  expect(document.querySelectorAll('.custom-dialog button')).toHaveLength(0)
})
