/*
 * Plays the two halves of a double press on different elements, as when the view has changed in
 * between. `press` returns whether the mousedown kept its default, which marks text and moves the
 * focus; clicks are counted by a listener of their own. The guard remembers the target of the last
 * first press, so the order of presses matters.
 */
import { expect, it, vi } from 'vitest'
import { leaveNewViewAlone } from './leaveNewViewAlone'

leaveNewViewAlone()

function press(selector: string, detail: number): boolean {
  const target = document.querySelector(selector)!
  const marks = target.dispatchEvent(new MouseEvent('mousedown', { detail, bubbles: true, cancelable: true }))
  target.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, cancelable: true }))
  return marks
}

it('marks no text that has taken the place of a button, but marks words in a text as ever', () => {
  document.body.innerHTML = '<button><span></span></button><p></p>'
  // The press on the span is remembered as its button, so the button passes, while the paragraph
  // outside it is refused at both counts.
  expect([press('span', 1), press('button', 2), press('p', 2), press('p', 3)]).toEqual([true, true, false, false])
  expect([press('p', 1), press('p', 2)]).toEqual([true, true])
})

it('opens no field that a list has covered', () => {
  document.body.innerHTML = '<ul><li role="option"></li></ul><input>'
  expect([press('li', 1), press('input', 2), press('input', 1), press('input', 2)]).toEqual([true, false, true, true])
})

it('presses no button that has come below the second press, and one that stays as often as somebody likes', () => {
  document.body.innerHTML = '<p></p><button id="next"></button><button id="save"></button>'
  const save = vi.fn()
  document.querySelector('#save')!.addEventListener('click', save)
  for (const [selector, detail] of [['#next', 1], ['#save', 2], ['p', 1], ['#save', 2]] as const) press(selector, detail)
  expect(save).not.toHaveBeenCalled()
  // Save has now had a first press of its own, so its second passes; 0 is the count of a click by
  // key.
  for (const detail of [1, 2, 0]) press('#save', detail)
  expect(save).toHaveBeenCalledTimes(3)
})
