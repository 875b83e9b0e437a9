/*
 * Checks readNumber against tables that pair a language with written texts and the digits expected
 * from each.
 */
import { expect, it } from 'vitest'
import { readNumber } from './readNumber'

// "1.234" shows where the language counts: German groups with a point, so it gives 1234, while
// Chinese groups with a comma and gives 1.234. "0,125" is a decimal anywhere, as no grouped number
// begins with zero.
it.each([
  // Whatever the page speaks.
  ['zh-CN', { '87,5': '87.5', '87.5': '87.5', '87。5': '87.5', '-3,5': '-3.5', '1.234,5': '1234.5', '1,234.5': '1234.5', '0,125': '0.125', '3,1416': '3.1416' }],
  ['zh-CN', { '1,234': '1234', '1.234': '1.234', '1,234,567': '1234567', '12,34,567': '1234567' }],
  ['de-DE', { '87,5': '87.5', '87.5': '87.5', '1.234': '1234', '1,234': '1.234', '1.234.567': '1234567' }],
  ['fr-FR', { '1 234,5 €': '1234.5', '1.234': '1.234', '1,234': '1.234' }],
  // Digits of other scripts.
  ['zh-CN', { '１２．５': '12.5', '۸۷٫۵': '87.5', '۸۷/۵': '87.5', '−۳٫۵': '-3.5', '٨٧,٥': '87.5', '१२.५': '12.5' }],
  // What stands around a number.
  ['zh-CN', { '12a.5': '12.5', '-5 °C': '-5', '−5': '-5', '90.5 分。': '90.5', 'No. 5': '5', '12½': '12', '3-4': '34', '12.5.6': '12.56', '.5': '.5', '-': '', '缺考': '' }],
  // A sheet's narrow columns.
  ['zh-CN', { '1.4E+09': '1400000000', '6,5E-03': '0.0065' }],
])('reads numbers by their own form, and in doubt as in %s', (language, numbers) => {
  // Reading all keys of a row before comparing shows each wrong reading of it at once.
  expect(Object.fromEntries(Object.keys(numbers).map((text) => [text, readNumber(text, language)]))).toEqual(numbers)
})
