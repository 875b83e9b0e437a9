/*
 * Checks that a series of clicks works once, whether the directive sits on a button, on a box
 * around it or on a component. Counts 1, 2 and 3 stand for a pointer's series, and 0 for a key.
 * Clicks by key all pass in the first test, but within a form they are also held against their
 * times.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, withDirectives } from 'vue'
import { vSinglePress } from './singlePress'

/**
 * Its `send` is an event of the component, so the directive has to stop the click before the inner
 * button emits.
 */
const Inner = defineComponent({ emits: ['send'], setup: (_, { emit }) => () => h('button', { onClick: () => emit('send') }) })

it.each([
  ['a button', (send: () => void) => withDirectives(h('button', { onClick: send }), [[vSinglePress]])],
  ['a box around buttons', (send: () => void) => withDirectives(h('div', h('button', { onClick: send })), [[vSinglePress]])],
  ['a component', (send: () => void) => withDirectives(h(Inner, { onSend: send }), [[vSinglePress]])],
])('lets %s work once for a double press, and for each press of a key', (_case, render) => {
  const send = vi.fn()
  const button = mount(() => render(send)).find('button').element
  for (const detail of [1, 2, 3]) button.dispatchEvent(new MouseEvent('click', { detail, bubbles: true }))
  expect(send).toHaveBeenCalledTimes(1)
  for (const detail of [0, 0]) button.dispatchEvent(new MouseEvent('click', { detail, bubbles: true }))
  // One from the series and two by key, though these follow at once.
  expect(send).toHaveBeenCalledTimes(3)
})

it('lets Enter send a form once in a moment', () => {
  const send = vi.fn()
  // The form must be in the document, or a click on its button would not submit it.
  const button = mount(() => h('form', { onSubmit: (event: Event) => { event.preventDefault(); send() } }, withDirectives(h('button', { type: 'submit' }), [[vSinglePress]])), { attachTo: document.body }).find('button').element
  const enter = (timeStamp: number) => {
    const click = new MouseEvent('click', { detail: 0, bubbles: true, cancelable: true })
    Object.defineProperty(click, 'timeStamp', { value: timeStamp })
    button.dispatchEvent(click)
  }
  // 1200 is only 200 ms after the first Enter and sends nothing; 2000 is 800 after it and sends
  // again.
  for (const time of [1000, 1200, 2000]) enter(time)
  expect(send).toHaveBeenCalledTimes(2)
})
