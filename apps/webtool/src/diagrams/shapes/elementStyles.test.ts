/*
 * Checks the two style functions against plain objects, from values that must be passed over to a
 * hidden border that takes the fill's colour.
 */
import { expect, it } from 'vitest'
import { getShapeStyleFuction, getTextStyleFunction } from './elementStyles'

it.each([
  ['nothing for empty values', { borderWidth: 0, borderColor: '', backgroundColor: '' }, {}],
  ['a second colour only if it differs', { backgroundColor: 'green', gradientColor: 'green' }, { fill: 'green' }],
  ['the fill for a hidden outline', { borderStyle: 'hidden', borderColor: 'red', backgroundColor: 'green' }, { fill: 'green', stroke: 'green' }],
  ['dashes under both names', { borderStyle: 'dashed' }, { strokeDashArray: '3 3', strokeDasharray: '3 3' }],
  ['nothing for an unknown line', { borderStyle: 'wavy' }, {}],
])('gives an outline %s', (_case, properties, change) => {
  const outline = { fill: 'white', stroke: 'black', strokeWidth: 1 }
  // The function writes into the object it gets, so it is handed a copy; otherwise the expected
  // value would be built from the changed outline.
  expect(getShapeStyleFuction({ ...outline }, properties)).toEqual({ ...outline, ...change })
})

it('gives a label the colour and font of its element', () => {
  // The size 0 counts as not set, so 12 stays.
  expect(getTextStyleFunction({ color: 'black', fontSize: 12 }, { fontColor: 'blue', fontWeight: 'bold', fontSize: 0 })).toEqual({ color: 'blue', fontSize: 12, fontWeight: 'bold' })
})
