import { cursorCharacter, slotsOf, type FormulaNode, type Operand } from './formulaTree.ts'
import { isGroup, isNode } from './nodes.ts'
import { spaced } from './tokens.ts'

/** Writes a tree so that `parseLatex` gives the same tree again, wherever cursor marks or a typed letter stand. */
export function serializeLatex(node: FormulaNode): string {
  if (node.name === 'placeholder') return '\\placeholder '
  if (node.name === 'combination') return node.operand.map(writeChild).join('')
  const slots = slotsOf(node).map((slot) => (isNode(slot) ? serializeLatex(slot) : ''))
  return node.source!.map((text, index) => text + (slots[index] ?? '')).join('')
}

function writeChild(child: Operand, index: number, siblings: readonly Operand[]): string {
  if (!isNode(child)) return spaced(child ?? '')
  if (isGroup(child)) return `{${serializeLatex(child)}}`
  const follower = siblings.slice(index + 1).find((sibling) => sibling !== cursorCharacter)
  // Without it, a `\sin` that has no argument would take the group or placeholder that only stands next to it.
  const separator = lacksBody(child) && isBody(follower) ? '{}' : ''
  return serializeLatex(child) + separator
}

function lacksBody({ name, operand }: FormulaNode): boolean {
  return (name === 'function' || name === 'summation' || name === 'integration') && operand[operand.length - 1] === null
}

function isBody(operand: Operand | undefined): boolean {
  return operand === '{}' || (isNode(operand) && ['combination', 'placeholder'].includes(operand.name))
}
