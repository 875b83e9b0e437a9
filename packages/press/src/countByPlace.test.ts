import { expect, it, vi } from 'vitest'
import { countByPlace } from './countByPlace'
import { singlePress } from './singlePress'

it('takes quick touches on two rows for two presses, and those on one for one', () => {
  document.body.innerHTML = '<ul><li></li><li></li></ul>'
  countByPlace()
  singlePress(document.querySelector('ul')!)
  const tick = vi.fn()
  const rows = [...document.querySelectorAll('li')]
  for (const row of rows) row.addEventListener('click', () => tick(rows.indexOf(row)))
  for (const [row, detail] of [[0, 1], [1, 2], [0, 1], [0, 2]] as const) {
    const press = { detail, clientX: 80, clientY: 48 * row, bubbles: true, cancelable: true }
    for (const event of [new PointerEvent('pointerdown', press), new MouseEvent('click', press)]) rows[row]!.dispatchEvent(event)
  }
  expect(tick.mock.calls).toEqual([[0], [1], [0]])
})
