/*
 * Checks that drawFormula yields a single SVG with no raw "<" inside attributes, and outlines for
 * double-struck letters such as ℝ.
 */
import { expect, it } from 'vitest'
import { drawFormula } from './drawFormula.ts'

it('draws a formula of several parts as one picture that can stand in a file', () => {
  const picture = drawFormula(String.raw`a<b+\frac{1}{2}`)!
  expect(picture.match(/<svg/g)).toHaveLength(1)
  expect(picture).not.toMatch(/="[^"]*</)
})

it('draws the letters for sets of numbers', () => {
  expect(drawFormula(String.raw`x\in\mathbb{R}`)).toMatch(/data-c="211D"[^>]* d="M/)
})
