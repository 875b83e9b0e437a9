import { beforeAll, expect, it } from 'vitest'
import { completeTree } from '../engine/tree/completeTree.ts'
import { parseLatex } from '../engine/tree/LatexParser.ts'
import { FormulaDrawing } from './FormulaDrawing.ts'

beforeAll(() => {
  // Without a page there is no layout; the drawing only takes its height from there.
  Object.assign(SVGElement.prototype, { getBBox: () => ({ y: 0, height: 0 }) })
})

/** What is drawn, with its places: neither ids nor anything else that a change renumbers. */
function show(drawing: FormulaDrawing, latex: string): string {
  const tree = parseLatex(latex)
  let id = 0
  completeTree(tree, true, () => `${++id}`)
  drawing.draw(tree)
  return drawing.element.outerHTML
}

it.each([
  [['x', 'x=', 'x=-', 'x=-b', 'x=b', '=b', 'a=b']],
  [['3', '3\\times', '3\\times-', '3\\times-2', '3-2', '3-\\frac{2}{1}', '3-\\frac{2}{x}1']],
  [['f(x)', 'f(x,y)', 'f(-x,y)', '-f(-x,y)', '-\\sin{x}(-x,y)', '-\\sin{x}y']],
  [['\\placeholder', 'a', '\\placeholder', '{^\\placeholder_a b}', 'b{^\\placeholder_a b}c']],
])('looks after each change as if the formula had been drawn at once: %j', (formulas) => {
  const changed = new FormulaDrawing()
  expect(formulas.map((formula) => show(changed, formula))).toEqual(formulas.map((formula) => show(new FormulaDrawing(), formula)))
})
