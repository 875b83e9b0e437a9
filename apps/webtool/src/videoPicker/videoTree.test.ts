/*
 * Pins how seconds become text: fractions are dropped, so 5.4 gives 05秒.
 */
import { expect, it } from 'vitest'
import { durationText } from './videoTree'

it.each([[3725, '01时02分05秒'], [65, '01分05秒'], [5.4, '00分05秒'], [36_000, '10时00分00秒']])('writes %s seconds as %s', (seconds, text) => {
  expect(durationText(seconds)).toBe(text)
})
