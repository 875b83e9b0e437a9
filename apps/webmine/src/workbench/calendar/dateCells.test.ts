/*
 * Checks which days the month and week grids cover and how single cells are marked, with fixed
 * dates so that the real day plays no part.
 */
import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { buildDateCells, rangeOf } from './dateCells'
import { weekOf } from './useLocaleWeek'

// November 2026 begins on a Sunday: with Sunday first, 7 + (7 - 7) = 7 days are taken off, which
// gives 25 October.
it.each([
  ['month', '2026-06-10', 1, '2026-06-01', '2026-07-05'],
  ['month', '2026-08-10', 1, '2026-07-27', '2026-08-30'],
  ['month', '2026-11-10', 7, '2026-10-25', '2026-11-28'],
  ['month', '2026-12-10', 7, '2026-11-29', '2027-01-02'],
  ['week', '2026-07-01', 1, '2026-06-29', '2026-07-05'],
  ['week', '2026-07-01', 7, '2026-06-28', '2026-07-04'],
  ['week', '2026-07-05', 7, '2026-07-05', '2026-07-11'],
] as const)('shows in a %s grid of %s, with weekday %i first, %s to %s', (mode, shown, firstDay, first, last) => {
  const range = rangeOf(mode, dayjs(shown), firstDay)
  expect([range.first, range.last].map((day) => day.format('YYYY-MM-DD'))).toEqual([first, last])
})

it('tells today, the chosen day, other months and days with events apart', () => {
  // The week runs from Monday 29 June to Sunday 5 July, so index 3 is 2 July and index 4 the
  // marked 3 July.
  const cells = buildDateCells({ mode: 'week', shown: dayjs('2026-07-01'), firstDay: 1, selected: '2026-06-29', today: '2026-07-02', markDotList: ['2026-07-03 00:00:00'] })
  expect(cells.map(({ type }) => type)).toEqual(['prev-month', 'prev-month', 'normal', 'today', 'normal', 'normal', 'normal'])
  expect(cells.findIndex(({ isSelected }) => isSelected)).toBe(0)
  expect(cells.findIndex(({ isMarkDot }) => isMarkDot)).toBe(4)
  expect(weekOf('en')).toEqual({ names: ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'], firstDay: 7 })
})
