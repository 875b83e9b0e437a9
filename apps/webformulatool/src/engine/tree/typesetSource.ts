import { slotsOf, type FormulaNode, type Operand } from './formulaTree.ts'
import { isNode } from './nodes.ts'
import { shownByName } from './shownByName.ts'
import { delimiterSizes, drawnSymbols, plainTwin, symbols } from './symbols.ts'

/** Surrounds what is drawn for a symbol, a slot or a structure. For a placeholder the LaTeX is empty. */
export type Wrap = (latex: string, operand: string | FormulaNode) => string

/**
 * The LaTeX that the typesetter draws. It is made from the tree and our own tables alone: whatever a formula from
 * outside holds, the typesetter only meets commands that are named there.
 */
export function typesetSource(tree: FormulaNode, wrap: Wrap): string {
  return typesetNode(tree, wrap)
}

function typesetNode(node: FormulaNode, wrap: Wrap): string {
  const children = slotsOf(node).map((child) => typesetOperand(child, node, wrap))
  if (!node.drawn) return wrap(children.join(' '), node)
  return wrap(node.drawn.map((text, index) => text + (children[index] ?? '')).join(''), node)
}

function typesetOperand(operand: Operand, parent: FormulaNode, wrap: Wrap): string {
  if (isNode(operand)) return typesetNode(operand, wrap)
  if (operand === null) return ''
  return wrap(parent.words ? typesetWord(operand, parent.words) : typesetSymbol(operand), operand)
}

/** The LaTeX that draws one symbol of the tree. */
export function typesetSymbol(symbol: string): string {
  const drawn = drawnSymbols[symbol]
  if (drawn !== undefined) return drawn
  const twin = plainTwin(symbol)
  if (twin) return typesetSymbol(twin)
  if (!symbol.startsWith('\\')) return isWord(symbol) ? `\\text{${symbol}}` : symbol
  if (symbols.has(symbol) || /^\\hspace\{-?[\d.]+(em|ex|pt|mu|px|mm|cm|in)\}$/.test(symbol)) return symbol
  const [command = '', modified] = symbol.split(' ')
  if (!modified) return shownByName(symbol)
  if (command === '\\middle') return modified
  return command === '\\not' || delimiterSizes.has(command) ? symbol : shownByName(symbol)
}

function typesetWord(word: string, command: string): string {
  if (word.startsWith('\\')) return typesetSymbol(word)
  return `${command}{${word}}`
}

/** Letters that no formula font has, as in Chinese words, and what stands between such words. */
function isWord(symbol: string): boolean {
  return /^((?![\p{Script=Latin}\p{Script=Greek}])\p{L}|[“”‘’\u3001-\u303F])/u.test(symbol)
}
