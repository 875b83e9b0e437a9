/*
 * Mounts a list of three tabs under `vTabs` and drives it with keydown events: the directive moves
 * the focus and clicks, the click sets `chosen`, and the new render lets the directive renew each
 * `tabIndex`.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, ref, withDirectives } from 'vue'
import { vTabs } from '.'

const Tabs = defineComponent(() => {
  const chosen = ref('day')
  return () => withDirectives(
    h('div', { role: 'tablist' }, ['day', 'week', 'month'].map((name) =>
      h('button', { 'role': 'tab', 'aria-selected': name === chosen.value, 'onClick': () => { chosen.value = name } }, name))),
    [[vTabs]],
  )
})

it('chooses tabs by arrows, round and round, and stops Tab at the chosen one alone', async () => {
  const tabs = mount(Tabs, { attachTo: document.body })
  const chosen = () => tabs.findAll('[aria-selected=true]').map((tab) => tab.text()).join()
  tabs.find('button').element.focus()
  // ArrowRight from 'month' aims at index 3, and (3 + 3) % 3 leads to 0; ArrowLeft from 'day' aims
  // at -1, which gives 2.
  for (const [key, name] of [['ArrowRight', 'week'], ['End', 'month'], ['ArrowRight', 'day'], ['ArrowLeft', 'month'], ['Home', 'day']]) {
    await tabs.trigger('keydown', { key })
    expect([chosen(), document.activeElement!.textContent]).toEqual([name, name])
  }
  expect(tabs.findAll('button').map((tab) => tab.element.tabIndex)).toEqual([0, -1, -1])
})
