import { typesetSource, type FormulaNode } from '../engine/index.ts'
import { placeholderSpace } from './placeholder.ts'

type Child = string | FormulaNode

/** Where the number of a part goes, once it is known what is typeset together. */
const openPart = '\\part{}'

/** The LaTeX of one child of the formula, with each drawn symbol, slot and structure in it as a part of its own. */
export function sourceOf(child: Child): string {
  const row = rowOf(child)
  return typesetSource(row, (content, operand) =>
    operand === row ? content : `${openPart}{${content || roomFor(operand)}}`,
  )
}

/** LaTeX that keeps the same distance from its neighbours as the child does, but is quickly typeset. */
export function spacingSourceOf(child: Child): string {
  // A fraction is a fraction, whatever stands in it; a command such as `\\overset` is what its slots are.
  if (typeof child === 'object' && child.drawn && child.name !== 'structure') return `${openPart}{${child.drawn.join('')}}`
  return `${openPart}{${typesetSource(rowOf(child), (content, operand) => content || roomFor(operand))}}`
}

/** Numbers the parts in the order in which they begin. */
export function numberParts(latex: string): string {
  let count = 0
  return latex.replaceAll(openPart, () => `\\part{${count++}}`)
}

export function countParts(latex: string): number {
  return latex.split(openPart).length - 1
}

function rowOf(child: Child): FormulaNode {
  return { name: 'combination', operand: [child] }
}

/** What a placeholder or a blank cell takes, so that the cursor can stand there. */
function roomFor(operand: Child): string {
  if (typeof operand === 'string') return ''
  if (operand.name === 'placeholder') return placeholderSpace(operand.attr!.label !== undefined)
  return '\\Space{0.5em}{0.75em}{0.25em}'
}
