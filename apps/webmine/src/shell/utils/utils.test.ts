/*
 * Runs the form validators and the relative time formatter against tables of inputs, one test for
 * each row. A validator reports through its callback, so a row counts as valid while the found
 * error stays undefined. The time rows sit around the unit boundaries.
 */
import { expect, it, vi } from 'vitest'
import { formatTimeAgo } from './formatTimeAgo'
import { formValidators } from './formValidators'

it.each<[keyof typeof formValidators, string, boolean]>([
  ['validatePhone', '138****0001', true],
  ['validatePhone', '13800000001', true],
  ['validatePhone', '15400000001', false],
  ['validatePhone', '', false],
  ['number', '-3.5', true],
  ['number', '3.', false],
  ['number', '', true],
  ['checkSpace', ' a', true],
  ['checkSpace', 'a ', false],
  ['email', 'xiao.yu@school.cn', true],
  ['email', 'xiao.yu@school', false],
])('%s takes "%s": %s', (name, value, isValid) => {
  let error: Error | undefined
  formValidators[name]({}, value, (found) => { error = found })
  expect(error === undefined).toBe(isValid)
})

it.each([
  [-5, '0 seconds ago'],
  [59, '59 seconds ago'],
  [60, '1 minute ago'],
  [86_399, '23 hours ago'],
  [29 * 86_400, '29 days ago'],
  [30 * 86_400, '1 month ago'],
  [359 * 86_400, '11 months ago'],
  [2 * 360 * 86_400, '2 years ago'],
])('says of %i seconds: %s', (seconds, text) => {
  // With the clock fixed, each offset is exact: 359 days floor to 11 months of 30 days, and -5, a
  // time in the future, is clamped to 0.
  vi.spyOn(Date, 'now').mockReturnValue(2_000_000_000_000)
  expect(formatTimeAgo(2_000_000_000_000 - seconds * 1000)).toBe(text)
})
