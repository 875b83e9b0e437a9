import { expect, it } from 'vitest'
import { countByPlace } from './countByPlace'
import { singlePress } from './singlePress'

it('takes quick touches on two rows for two presses, and those on one for one', () => {
  document.body.innerHTML = '<ul><li></li><li></li></ul>'
  countByPlace()
  singlePress(document.querySelector('ul')!)
  const rows = [...document.querySelectorAll('li')]
  const heard: string[] = []
  for (const [index, row] of rows.entries()) {
    for (const type of ['click', 'dblclick']) row.addEventListener(type, () => heard.push(`${type} ${index}`))
  }
  for (const [row, detail] of [[0, 1], [1, 2], [0, 1], [0, 2]] as const) {
    const press = { detail, clientX: 80, clientY: 48 * row, bubbles: true, cancelable: true }
    rows[row]!.dispatchEvent(new PointerEvent('pointerdown', press))
    for (const type of detail === 2 ? ['click', 'dblclick'] : ['click']) rows[row]!.dispatchEvent(new MouseEvent(type, press))
  }
  expect(heard).toEqual(['click 0', 'click 1', 'click 0', 'dblclick 0'])
})
