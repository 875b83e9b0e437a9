/*
 * Runs LaTeX through the real typesetter and inspects the SVG elements that come back, so parser,
 * filters and adaptor are tested together. The cases cover unwanted attributes, unknown or broken
 * commands, and the shapes that lines turn into.
 */
import { expect, it } from 'vitest'
import { typeset } from './typeset.ts'

it.each([
  '\\mmlToken{mi}[href="javascript:alert(1)" style="color: red" class="a" id="b"]{x}',
  '\\label{a}\\ref{a}',
  '\\href{javascript:alert(1)}{x}\\style{color: red}{x}\\require{html}',
])('makes neither links nor styles of %s', (latex) => {
  const drawing = typeset(latex)
  // Only descendants of the drawing are searched, not its root, and a style counts only if it
  // mentions color.
  const made = [...drawing.querySelectorAll('*')].filter((element) => element.matches('a, [href], script, [class], [id], [style*=color]'))
  expect(made).toEqual([])
})

const isRefused = (latex: string) => typeset(latex).querySelector('[data-mml-node=merror]') !== null

it('draws what it knows of a formula beside a command that it does not know', () => {
  const formulas = ['\\wideparen{AB}', '\\parallelogram ABCD', '\\Rt\\triangle ABC', '\\bm{a}', '90\\degree', '\\begin{dcases}x\\\\y\\end{dcases}', '\\cancel{3}+\\ce{H2O}']
  expect(formulas.filter(isRefused)).toEqual([])
  // Shows that the check above can fail: a fraction without its second argument does give an error
  // node.
  expect(isRefused('\\frac{1}')).toBe(true)
})

it('draws bars, frames and table lines as paths that can be recoloured', () => {
  const drawing = typeset('\\frac{1}{2}\\boxed{x}\\begin{array}{|c|}\\hline 1\\\\\\hline\\end{array}')
  const shapes = [...drawing.querySelectorAll('path, rect, line, polygon')]
  // The set keeps distinct pairs of tag and fill, so a single leftover rect or line breaks the
  // equality.
  expect(new Set(shapes.map((shape) => `${shape.tagName} ${shape.getAttribute('fill')}`))).toEqual(new Set(['path #000000']))
})
