/*
 * Sends keydowns with chosen times to a focused control, and reads from `dispatchEvent` whether
 * `dropSecondKey` let them pass: false means that the default was prevented. The listener
 * remembers the last press it accepted, so each result depends on the presses before it.
 */
import { beforeEach, expect, it } from 'vitest'
import { dropSecondKey } from './dropSecondKey'

function press(control: HTMLElement, at: number, key = 'Enter', repeat = false): boolean {
  control.focus()
  const event = new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true })
  Object.defineProperty(event, 'timeStamp', { value: at })
  return control.dispatchEvent(event)
}

dropSecondKey()
// Makes the listener forget the press of the test before.
beforeEach(() => { window.dispatchEvent(new Event('pointerdown')) })

it('lets a double press and a held key work on one control only, and every press of its own', () => {
  document.body.innerHTML = '<button>delete</button><button>confirm</button><input><input>'
  const [remove, confirm] = document.querySelectorAll('button')
  // Confirm at 1300 is 200 ms after the last press on the other button, under the limit of 500. At
  // 2500 the time no longer matters, since the key is held and the focus has moved.
  expect([press(remove!, 1000), press(remove!, 1100), press(confirm!, 1300), press(confirm!, 2500, 'Enter', true)]).toEqual([true, true, false, false])
  expect(press(confirm!, 3000)).toBe(true)
  const [name, next] = document.querySelectorAll('input')
  // The second field passes after only 100 ms because both are text fields; the button after it is
  // none.
  expect([press(name!, 3600), press(next!, 3700), press(confirm!, 3800)]).toEqual([true, true, false])
  // Who goes there by key means it.
  expect([press(remove!, 5000, ' '), press(remove!, 5100, 'Tab'), press(confirm!, 5200, ' ')]).toEqual([true, true, true])
})

it.each([
  ['<button></button>', 'Enter', false],
  ['<input>', 'Enter', false],
  ['<input>', 'ArrowDown', true],
  ['<textarea></textarea>', 'Enter', true],
  ['<p contenteditable="true" tabindex="0"></p>', 'Enter', true],
])('goes on in %s while %s is held down: %s', (html, key, goesOn) => {
  document.body.innerHTML = html
  const control = document.body.firstElementChild as HTMLElement
  expect([press(control, 9000, key), press(control, 9500, key, true)]).toEqual([true, goesOn])
})
