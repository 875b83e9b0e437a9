/*
 * Sends a dragover to one element and reads the `dropEffect` that is left: it becomes "none" only
 * for files that nothing there takes.
 */
import { expect, it } from 'vitest'
import { refuseDroppedFiles } from './refuseDroppedFiles'

refuseDroppedFiles()

it.each([
  ['a file beside all places for it', '<p></p>', ['Files'], 'none'],
  ['a file over a field for files', '<input type="file">', ['Files'], 'copy'],
  ['a file over a place that takes it', '<p class="place"></p>', ['Files'], 'copy'],
  ['text', '<p></p>', ['text/plain'], 'copy'],
])('with %s', (_case, html, types, effect) => {
  document.body.innerHTML = html
  const dataTransfer = { types, dropEffect: 'copy' }
  const target = document.body.firstElementChild!
  // The event bubbles from here to the window, where `refuse` finds the default prevented and
  // leaves it.
  if (target.className) target.addEventListener('dragover', (event) => event.preventDefault())
  target.dispatchEvent(Object.assign(new Event('dragover', { bubbles: true, cancelable: true }), { dataTransfer }))
  expect(dataTransfer.dropEffect).toBe(effect)
})
