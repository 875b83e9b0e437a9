/*
 * Makes the basic nodes of the tree and tells nodes apart from the symbols and nulls that can
 * stand beside them as operands.
 */
import { cursorCharacter, type FormulaNode, type Operand } from './formulaTree.ts'

export function container(operand: Operand[]): FormulaNode {
  return { name: 'combination', operand }
}

export function placeholder(): FormulaNode {
  return { name: 'placeholder', operand: [] }
}

/** A container that is never empty: where nothing but the cursor stands, a placeholder is selected. */
export function filled(operand: Operand[]): FormulaNode {
  // An empty group counts as nothing too, so `{}` alone also becomes a placeholder.
  if (operand.some((each) => each !== cursorCharacter && each !== '{}')) return container(operand)
  // One mark is kept and set on both sides: a lone mark gives mark, placeholder, mark.
  const marks = operand.filter((each) => each === cursorCharacter).slice(0, 1)
  return container([...marks, placeholder(), ...marks])
}

export function isNode(operand: Operand | undefined): operand is FormulaNode {
  return typeof operand === 'object' && operand !== null
}

export function isGroup(operand: Operand | undefined): operand is FormulaNode {
  return isNode(operand) && operand.name === 'combination'
}
