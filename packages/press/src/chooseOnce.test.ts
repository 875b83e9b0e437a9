/*
 * Sends presses with the counts that browsers give them, and checks which clicks `chooseOnce` lets
 * through. Each press is a mousedown and then a click, because the state of a button is remembered
 * at the first mousedown and compared at each later click.
 */
import { expect, it, vi } from 'vitest'
import { chooseOnce } from './chooseOnce'

function press(element: Element, details: number[]): void {
  for (const detail of details) {
    for (const type of ['mousedown', 'click']) element.dispatchEvent(new MouseEvent(type, { detail, bubbles: true, cancelable: true }))
  }
}

it('keeps a box ticked that is pressed twice, also by its words, and lets a later press take it back', () => {
  document.body.innerHTML = '<label><input type="checkbox"><span>全选</span></label><button aria-expanded="false"></button><div class="el-tree-node__content"></div>'
  // Embedded apps bring elements of another window.
  vi.stubGlobal('Element', Text)
  chooseOnce()
  const box = document.querySelector('input')!
  // A click on the words ticks the box through its label. The second is recognised by the label's
  // control, and loses its default, so the box isn't toggled back.
  press(document.querySelector('span')!, [1, 2])
  expect(box.checked).toBe(true)
  press(box, [1, 2])
  expect(box.checked).toBe(false)
  for (const opener of document.querySelectorAll('button, div')) {
    const unfold = vi.fn()
    opener.addEventListener('click', unfold)
    press(opener, [1, 2])
    expect(unfold).toHaveBeenCalledOnce()
  }
})

it('leaves on what was switched on by the first press, and lets a mark count for each entry', () => {
  document.body.innerHTML = '<button aria-pressed="false"></button><button aria-pressed="false"></button>'
  const [board, arrived] = document.querySelectorAll('button')
  board!.addEventListener('click', () => board!.setAttribute('aria-pressed', String(board!.getAttribute('aria-pressed') !== 'true')))
  // The mousedown remembers "false" and the first click makes it "true": the second click finds
  // another state and is stopped.
  press(board!, [1, 2])
  expect(board!.getAttribute('aria-pressed')).toBe('true')
  const mark = vi.fn()
  arrived!.addEventListener('click', mark)
  // Nothing changes the state of this button, so both clicks pass.
  press(arrived!, [1, 2])
  expect(mark).toHaveBeenCalledTimes(2)
})
