/*
 * Checks that typed times become "HH:mm:ss" or undefined. "130" can't be 13 with a lone 0, so it
 * reads as 1 and 30.
 */
import { expect, it } from 'vitest'
import { readTimeOfDay } from './readTimeOfDay'

it.each([
  ['9:05', '09:05:00'],
  ['0905', '09:05:00'],
  ['905', '09:05:00'],
  ['130', '01:30:00'],
  ['2130', '21:30:00'],
  ['8', '08:00:00'],
  [' ２１：０５ ', '21:05:00'],
  ['23:59:59', '23:59:59'],
  // The kit made 01:00 of it.
  ['25:00', undefined],
  ['2460', undefined],
  ['8:3', undefined],
])('reads "%s" as %s', (text, time) => {
  expect(readTimeOfDay(text)).toBe(time)
})
