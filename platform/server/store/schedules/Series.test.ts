/*
 * Checks which days `Series.between` lists, for each kind of rule and after single occurrences
 * were moved or the series was cut short.
 */
import { expect, it } from 'vitest'
import { Series } from './Series.ts'

const fields = { title: '', start: '2026-12-23 22:00:00', end: '2026-12-24 07:00:00', remark: '', accessoryList: [] }
const starts = (series: Series, first: string, last: string) => series.between(first, last).map(({ start }) => start.slice(5, 10))

// The start, a Wednesday, counts even where the rule doesn't name it, as in the monthly row. That
// row's step of 0 works like 1.
it.each([
  ['2', 3, [], '12-23 12-26 12-29 01-01 01-04 01-07 01-10'],
  ['3', 2, [1, 3], '12-23 01-04 01-06'],
  ['4', 0, [1, 30, 31], '12-23 12-30 12-31 01-01'],
  ['5', 1, [], '12-23'],
  ['1', 1, [], '12-23'],
])('repeats by the rule %s, every %i, on %j', (type, step, days, expected) => {
  expect(starts(new Series('a', fields, { type, step, days, lastDay: '2027-01-31' }, false), '2026-12-01', '2027-01-10').join(' ')).toBe(expected)
})

it('lists an event on each of its days, where it was moved to, and never after its end', () => {
  const series = new Series('a', fields, { type: '2', step: 1, days: [], lastDay: '2026-12-30' }, false)
  expect(starts(series, '2026-12-25', '2026-12-25')).toEqual(['12-24', '12-25'])
  series.changed.set('2026-12-25', { ...fields, start: '2026-12-28 08:00:00', end: '2026-12-28 09:00:00' })
  // The change is kept under the 25th, before the cut, so it survives although it now lies on the
  // 28th.
  series.endBefore('2026-12-27')
  expect(starts(series, '2026-12-25', '2026-12-31').sort()).toEqual(['12-24', '12-26', '12-28'])
})
