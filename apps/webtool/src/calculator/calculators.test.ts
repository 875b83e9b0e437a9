/*
 * Types key sequences into both calculators and compares the entry line and the history with what
 * is expected. Each typed text is split at spaces, whole numbers are split again into digits, and
 * the resulting keys are folded over the calculator's empty state. The last table checks only how
 * an entry is formatted for display.
 */
import { expect, it } from 'vitest'
import { scienceKeys, secondScienceKeys } from './calculatorKeys'
import { displayEntry } from './displayEntry'
import { emptyScienceState, pressScienceKey, scienceHistory } from './scienceCalculator'
import { emptyStandardState, pressStandardKey, standardHistory } from './standardCalculator'

// Columns are the keys typed, the entry and the history. For "200 + 10 %" the share is 200 * 10 /
// 100 = 20, so "=" gives 220. With × the entry also shows a share, 30 for 15 % of 200, but "="
// reckons with 0.15.
it.each([
  ['2 + 3 ×', '5', '5 ×'],
  ['2 + 3 × 4 =', '20', '5 × 4 ='],
  ['2 + 3 = =', '8', '5 + 3 ='],
  ['5 × =', '25', '5 × 5 ='],
  ['5 × = + 3 =', '28', '25 + 3 ='],
  ['5 × 0 =', '0', '5 × 0 ='],
  ['5 + 0 =', '5', '5 + 0 ='],
  ['5 ÷ 0 =', 'Infinity', '5 ÷ 0 ='],
  ['5 ÷ 0 = ← 3 + 4 =', '7', '3 + 4 ='],
  ['12 =', '12', ''],
  ['200 + 10 %', '20', '200 + 20 ='],
  ['200 + 10 % =', '220', '200 + 20 ='],
  ['200 + 10 % = + 5 =', '225', '220 + 5 ='],
  ['200 + 10 % + 5 =', '225', '220 + 5 ='],
  ['200 × 15 %', '30', '200 × 30 ='],
  ['200 × 15 % =', '30', '200 × 0.15 ='],
  ['200 × 15 % + 5 =', '35', '30 + 5 ='],
  ['200 × 15 % +/- =', '-30', '200 × -0.15 ='],
  ['30 ÷ 15 % =', '200', '30 ÷ 0.15 ='],
  ['50 %', '0', ''],
  ['5 + 1 . 5 =', '6.5', '5 + 1.5 ='],
  ['5 × 2 = . 5', '0.5', ''],
  ['9 - 4 +/- =', '13', '9 - -4 ='],
  ['1 ÷ 1 0 0 0 0 0 0 0 = +/- +/-', '1e-7', '1 ÷ 10000000 ='],
  ['1 ÷ 0 0 1 =', '1', '1 ÷ 1 ='],
  ['0 . 1 + 0 . 2 =', '0.30000000000000004', '0.1 + 0.2 ='],
  ['123456789012345', '12345678901234', ''],
])('reckons %s from left to right', (typed, entry, history) => {
  const state = typed.split(' ').flatMap(split).reduce(pressStandardKey, emptyStandardState)
  expect([state.inputVal, standardHistory(state)]).toEqual([entry, history])
})

// The same "2 + 3 × 4 =" gives 14 here and 20 above, as × binds tighter. In "8 ÷ 2 1/x =" the
// function takes only the 2, so 8 is divided by 0.5. In "( × 5 ) × 3 =" the first × cannot stand
// behind a bracket and is ignored.
it.each([
  ['2 + 3 ×', '5', '2 + 3 ×'],
  ['2 + 3 × 4 =', '14', '2 + 3 × 4 ='],
  ['2 + 3 = × 2 =', '10', '5 × 2 ='],
  ['8 ÷ 2 =', '4', '8 ÷ 2 ='],
  ['5 =', '5', ''],
  ['50 %', '0.5', ''],
  ['30 sin', '0.5', 'sin(30)'],
  ['9 √x X²', '9', 'sqr(sqrt(9))'],
  ['2 Xʸ 10 =', '1024', '2 ^ 10 ='],
  ['3 +/- X²', '9', 'sqr(-3)'],
  ['9 √x +/- + 5 =', '2', '-3 + 5 ='],
  ['9 √x 5 + 1 =', '6', '5 + 1 ='],
  ['9 √x ← 5 + 1 =', '6', '5 + 1 ='],
  ['2 × ( 3 + 4 ) =', '14', '2 × (3 + 4) ='],
  ['( 2 + 3 ) × 4 =', '20', '(2 + 3) × 4 ='],
  ['2 × ( 3 + 4 =', '14', '2 × (3 + 4 ='],
  ['2 × π', '3.14159265359', ''],
  ['2 √x', '1.41421356237', 'sqrt(2)'],
  ['3 1/x', '0.33333333333', '1/(3)'],
  ['180 sin', '0', 'sin(180)'],
  ['( 9 + 7 ) √x =', '4', 'sqrt(9 + 7) ='],
  ['( 2 + 3 ) X² =', '25', 'sqr(2 + 3) ='],
  ['( 30 + 30 ) cos', '0.5', 'cos(30 + 30)'],
  ['( 2 + 3 ) +/- =', '-5', '-(2 + 3) ='],
  ['8 ÷ 2 1/x =', '16', '8 ÷ 1/(2) ='],
  ['9 ÷ 1 sin⁻¹ =', '0.1', '9 ÷ asin(1) ='],
  ['2 X² Xʸ 3 =', '64', 'sqr(2) ^ 3 ='],
  ['2 Xʸ 4 1/x =', '1.189207115002721', '2 ^ 1/(4) ='],
  ['2 × ( ( 1 + 8 ) √x + 5 ) =', '16', '2 × (sqrt(1 + 8) + 5) ='],
  ['( 1 + 16 √x ) × 3 =', '15', '(1 + sqrt(16)) × 3 ='],
  ['( 5 +/- + 3 ) % =', '-0.02', '(-5 + 3)% ='],
  ['2 × ( ( 1 + 8 ) ÷ 3 - 1 ) =', '4', '2 × ((1 + 8) ÷ 3 - 1) ='],
  ['( × 5 ) × 3 =', '15', '(5) × 3 ='],
  ['5 ( 2 ) + ( 1 ) 0 =', '10', '5 × (2) + (1) × 0 ='],
  ['5 + × 3 =', '15', '5 × 3 ='],
  ['5 + +/- × 3 =', '-10', '5 + -5 × 3 ='],
  ['200 + % - 1 =', '201', '200 + 2 - 1 ='],
  ['( 1 + 2 ) ( 3 + 4 ) =', '21', '(1 + 2) × (3 + 4) ='],
  ['1 + 2 ( 3 ( 4 + 1 ) ) =', '31', '1 + 2 × (3 × (4 + 1)) ='],
  ['9 √x ( 3 + 4 ) =', '21', 'sqrt(9) × (3 + 4) ='],
  ['π ( 1 + 1 ) =', '6.28318530718', '3.14159265359 × (1 + 1) ='],
  ['2 + 3 = ( 4 + 1 ) =', '5', '(4 + 1) ='],
  ['5 n! - 1 =', '119', 'fact(5) - 1 ='],
  ['1 sin⁻¹', '90', 'asin(1)'],
  ['4 +/- √x + 1 =', 'NaN', 'sqrt(-4) + 1 ='],
  ['4 +/- √x ← + 1 =', '1', '0 + 1 ='],
  [') + 1 C 2 + 1 =', '3', '2 + 1 ='],
])('reckons %s by precedence', (typed, entry, history) => {
  // Both code and label are passed on, because functions and operations are found by code but
  // digits and brackets are entered by label.
  const state = typed.split(' ').flatMap(split).reduce((before, label) => pressScienceKey(before, codeOf(label), label), emptyScienceState)
  expect([state.showVal, scienceHistory(state)]).toEqual([entry, history])
})

// An entry of more than 14 characters turns exponential if it is finite; "Infinity" has no digits
// to group and stays as it is.
it.each([
  ['1234567.891', '1,234,567.891'],
  ['-1234', '-1,234'],
  ['(12345', '(12,345'],
  ['0.30000000000000004', '3.00000000e-1'],
  ['123456789012345', '1.23456789e+14'],
  ['Infinity', 'Infinity'],
])('shows %s as %s', (entry, shown) => {
  expect(displayEntry(entry)).toBe(shown)
})

/** "12" is two keys. */
function split(label: string): string[] {
  return /^\d+$/.test(label) ? [...label] : [label]
}

/**
 * Marked keys share their labels with others: "sin" must find code 3 and not 38, and "2" the digit
 * and not the key of the second set. So marked keys are skipped in the search, and those the tests
 * need are listed by hand.
 */
function codeOf(label: string): number {
  const marked: Record<string, number> = { 'X²': 1, Xʸ: 2, 'sin⁻¹': 38 }
  return marked[label] ?? [...scienceKeys, ...secondScienceKeys].find((key) => key.label === label && !key.mark)!.keyCode
}
