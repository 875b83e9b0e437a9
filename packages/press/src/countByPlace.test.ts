/*
 * Checks the counts that listeners on the page get once `countByPlace` has corrected them. It is
 * installed once, on the window, and so hears each event before the elements do. `press` plays one
 * touch with the browser's raw count, and takes its time from the shared `now`, which moves only
 * when a test moves it.
 */
import { expect, it } from 'vitest'
import { countByPlace } from './countByPlace'
import { singlePress } from './singlePress'

countByPlace()

let now = 0

/** As browsers tell it; `detail` is their count, which goes on through a whole series. */
function press(target: Element, detail: number, y = 0): void {
  const details = { detail, clientX: 80, clientY: y, bubbles: true, cancelable: true }
  const down = new PointerEvent('pointerdown', details)
  Object.defineProperty(down, 'timeStamp', { value: now })
  target.dispatchEvent(down)
  for (const type of detail % 2 ? ['mousedown', 'click'] : ['mousedown', 'click', 'dblclick']) target.dispatchEvent(new MouseEvent(type, details))
}

it('takes quick touches on two rows for two presses, and those on one for one', () => {
  document.body.innerHTML = '<ul><li></li><li></li></ul>'
  singlePress(document.querySelector('ul')!)
  const rows = [...document.querySelectorAll('li')]
  const heard: string[] = []
  for (const [index, row] of rows.entries()) {
    for (const type of ['click', 'dblclick']) row.addEventListener(type, () => heard.push(`${type} ${index}`))
  }
  // The rows are 48 px apart, beyond the reach of 24, so the raw 2 on row 1 becomes 1 and its
  // dblclick is stopped. The last press stays on row 0 and remains a 2.
  for (const [row, detail] of [[0, 1], [1, 2], [0, 1], [0, 2]] as const) press(rows[row]!, detail, 48 * row)
  expect(heard).toEqual(['click 0', 'click 1', 'click 0', 'dblclick 0'])
})

it.each([
  ['a button, every 0.45 s', '<button></button>', 450, [1, 1, 1, 1]],
  ['a button, every 0.15 s', '<button></button>', 150, [1, 2, 3, 1]],
  // Its editor marks a word at the second and a paragraph at the third.
  ['a text', '<p contenteditable="true"></p>', 210, [1, 2, 3]],
])('counts presses on %s', (_case, html, gapMs, counts) => {
  document.body.innerHTML = html
  const heard: number[] = []
  const target = document.body.firstElementChild!
  Object.defineProperty(target, 'isContentEditable', { value: target.matches('p') })
  target.addEventListener('mousedown', (event) => heard.push((event as MouseEvent).detail))
  // Far more than the 400 ms of a pair, so no case continues the series of the one before.
  now += 5000
  for (const index of counts.keys()) {
    // At a gap of 150 ms the fourth press comes 450 after the first, and its raw 4 becomes 1. The
    // third in the text comes at 420, late as well, but keeps its 3.
    press(target, index + 1)
    now += gapMs
  }
  expect(heard).toEqual(counts)
})
