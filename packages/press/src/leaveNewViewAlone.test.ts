import { expect, it } from 'vitest'
import { leaveNewViewAlone } from './leaveNewViewAlone'

const press = (selector: string, detail: number) =>
  document.querySelector(selector)!.dispatchEvent(new MouseEvent('mousedown', { detail, bubbles: true, cancelable: true }))

it('marks no text that has taken the place of a button, but marks words in a text as ever', () => {
  document.body.innerHTML = '<button><span></span></button><p></p>'
  leaveNewViewAlone()
  expect([press('span', 1), press('button', 2), press('p', 2), press('p', 3)]).toEqual([true, true, false, false])
  expect([press('p', 1), press('p', 2)]).toEqual([true, true])
})
