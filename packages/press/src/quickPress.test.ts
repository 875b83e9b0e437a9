/*
 * Mounts two buttons in a box with the directive, and checks what is typed as pointer events and
 * clicks arrive in different orders. The index of a key is also the id of its pointer, so each key
 * has a finger of its own.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h, withDirectives } from 'vue'
import { vQuickPress } from './quickPress'

/** Two keys in a box, and what has been typed with them. */
function createKeys(isLong = false) {
  const typed: string[] = []
  const keys = ['7', '1'].map((key) => h('button', { onClick: () => typed.push(key) }, key))
  const { element } = mount(() => withDirectives(h('div', { style: 'overflow: auto' }, keys), [[vQuickPress]]), { attachTo: document.body })
  // Sizes are set by hand: 200 in a height of 100 can scroll, so touches wait for the lift; 100 in
  // 100 can't.
  Object.defineProperties(element, { scrollHeight: { value: isLong ? 200 : 100 }, clientHeight: { value: 100 } })
  const tell = (event: Event, key: number) => element.children[key]!.dispatchEvent(event)
  const touch = (type: string, key: number) => tell(new PointerEvent(type, { pointerId: key, pointerType: 'touch', bubbles: true }), key)
  const click = (detail: number, key: number) => tell(new MouseEvent('click', { detail, bubbles: true }), key)
  return { typed, touch, click }
}

it('takes fingers that overlap, each once, and the keys of a keyboard', () => {
  const { typed, touch, click } = createKeys()
  for (const type of ['pointerdown', 'pointerup']) for (const key of [0, 1]) touch(type, key)
  // This click follows a touch that has typed already, and its count above 0 gets it stopped. The
  // one with 0 below comes from a keyboard and types.
  click(1, 0)
  expect(typed).toEqual(['7', '1'])
  click(0, 0)
  expect(typed).toEqual(['7', '1', '7'])
})

it('takes a finger on something that scrolls for a press only when it lifts without scrolling', () => {
  const { typed, touch } = createKeys(true)
  for (const key of [0, 1]) touch('pointerdown', key)
  touch('pointercancel', 0)
  expect(typed).toEqual([])
  touch('pointerup', 1)
  expect(typed).toEqual(['1'])
})
