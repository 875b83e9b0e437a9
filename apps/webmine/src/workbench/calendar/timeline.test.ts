/*
 * Checks the pixel boxes and the shared widths that boxesOf derives from event times, and the row
 * labels of timeOfRow.
 */
import { expect, it } from 'vitest'
import { boxesOf, timeOfRow } from './timeline'

const event = (start: string, end: string) => ({ id: start, title: '', start: { date: '2026-12-23', time: start }, end: { date: '2026-12-23', time: end } })

// 09:06 is minute 546, and (546 + 4) / 10 rounds down to row 55, so its top is 2 + 56 * 10 = 562.
it.each([
  ['09:00', '10:00', 552, 70],
  ['09:05:00', '09:05:00', 552, 10],
  ['09:06', '09:30', 562, 30],
  ['23:30', '23:58', 1422, 26],
  ['23:57', '23:59', 1442, 10],
])('draws an event from %s to %s at %i px, %i px high', (start, end, top, height) => {
  expect(boxesOf([event(start, end)])).toEqual([{ top, height, place: 0, sharers: 1 }])
})

it('lets all events that hang together share the width, and no others', () => {
  // The first and third never meet, but the second links them. 11:01 misses 11:00 by a minute.
  const boxes = boxesOf([event('08:00', '09:00'), event('09:00', '10:00'), event('09:50', '11:00'), event('11:01', '12:00')])
  expect(boxes.map(({ place, sharers }) => [place, sharers])).toEqual([[0, 3], [1, 3], [2, 3], [0, 1]])
  expect([timeOfRow(0), timeOfRow(87), timeOfRow(143)]).toEqual(['00:00', '14:30', '23:50'])
})
