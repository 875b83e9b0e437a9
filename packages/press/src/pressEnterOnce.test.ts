/*
 * Sends a first keydown and then a repeated one. `dispatchEvent` returns false where the default
 * was prevented, so [true, false] means that a held key counts once.
 */
import { expect, it } from 'vitest'
import { pressEnterOnce } from './pressEnterOnce'

pressEnterOnce()

it.each([
  ['<button></button>', 'Enter', [true, false]],
  ['<input>', 'Enter', [true, false]],
  ['<input>', 'ArrowDown', [true, true]],
  ['<textarea></textarea>', 'Enter', [true, true]],
  ['<p contenteditable="true"><b></b></p>', 'Enter', [true, true]],
])('takes what is held down in %s, %s, once or on and on', (html, key, expected) => {
  document.body.innerHTML = html
  // Takes the innermost element, so the editable text must be found from its child.
  const focused = document.querySelector('body :not(:has(*))')!
  const works = [false, true].map((repeat) => focused.dispatchEvent(new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true })))
  expect(works).toEqual(expected)
})
