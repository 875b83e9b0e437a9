import { expect, it, vi } from 'vitest'
import { chooseOnce } from './chooseOnce'

function press(element: Element, details: number[]): void {
  for (const detail of details) element.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, cancelable: true }))
}

it('keeps a box ticked that is pressed twice, also by its words, and lets a later press take it back', () => {
  document.body.innerHTML = '<label><input type="checkbox"><span>全选</span></label>'
  // Embedded apps bring elements of another window.
  vi.stubGlobal('Element', Text)
  chooseOnce()
  const box = document.querySelector('input')!
  press(document.querySelector('span')!, [1, 2])
  expect(box.checked).toBe(true)
  press(box, [1, 2])
  expect(box.checked).toBe(false)
})
