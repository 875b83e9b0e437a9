/*
 * Mounts the two text directives on a name that looks like markup and checks that it appears
 * letter for letter, as text and not as elements.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { textLight } from './textLight'
import { tooltip } from './tooltip'

/**
 * The dot at the end is the only one, so a search for "." that matched more would show that it was
 * read as a pattern.
 */
const name = '<b>Abc</b> aB.'
const box = () => document.querySelector<HTMLElement>('[role=tooltip]')

it.each([['ab', ['Ab', 'aB']], ['.', ['.']], ['', []]])('highlights "%s" in a name that looks like markup', (hText, matches) => {
  const text = mount({ template: '<p v-text-light="value" />', data: () => ({ value: { hText, text: name, color: 'red' } }) }, {
    global: { directives: { textLight } },
  })
  expect(text.text()).toBe(name)
  expect(text.findAll('span').map((match) => match.text())).toEqual(matches)
})

it('shows a name beside its element as it is written', async () => {
  const element = mount({ template: '<p v-tooltip="{ content: name, delay: [0, 0] }" />', data: () => ({ name }) }, { global: { directives: { tooltip } } })
  await element.trigger('pointerenter')
  // The position is computed asynchronously, so `left` is filled some time after the bubble
  // appears.
  await vi.waitFor(() => expect(box()?.style.left).toBeTruthy())
  expect(box()!.textContent).toBe(name)
  element.unmount()
  // Unmounting must take the bubble along, because it hangs on the body and not inside the
  // element.
  expect(box()).toBeNull()
})
