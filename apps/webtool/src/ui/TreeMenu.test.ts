/*
 * Drives the menu by mouse and keyboard and reads its state from the buttons that are rendered,
 * since folded chapters have none.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import TreeMenu from './TreeMenu.vue'

/**
 * Units are 1 and 2, their chapters 10, 11 and 20, 21; the current 11 thus lies in the first unit.
 */
const entries = ['位置', '除法'].map((label, unit) => ({
  id: unit + 1,
  label,
  children: ['口算', '笔算'].map((method, index) => ({ id: 10 * (unit + 1) + index, label: `${label}${method}` })),
}))

it('unfolds the way to the current chapter, then one unit at a time, also by keyboard', async () => {
  const menu = mount(TreeMenu, { props: { entries, current: 11, accordion: true }, attachTo: document.body })
  const shown = () => menu.findAll('button').map((button) => button.text())
  expect(shown()).toEqual(['位置', '位置口算', '位置笔算', '除法'])
  await menu.findAll('button')[3]!.trigger('click')
  expect(menu.emitted('choose')).toEqual([[entries[1]]])
  expect(shown()).toEqual(['位置', '除法', '除法口算', '除法笔算'])
  await menu.findAll('button')[1]!.trigger('keydown', { key: 'ArrowUp' })
  expect(document.activeElement?.textContent?.trim()).toBe('位置')
  // Unfolding the first unit by key folds the second, as a click does.
  await menu.findAll('button')[0]!.trigger('keydown', { key: 'ArrowRight' })
  expect(shown()).toEqual(['位置', '位置口算', '位置笔算', '除法'])
})
