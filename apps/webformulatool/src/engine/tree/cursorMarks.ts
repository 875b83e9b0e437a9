import type { CursorRecord } from '../core/records.ts'
import { childrenOf, cursorCharacter, type FormulaNode } from './formulaTree.ts'

/**
 * Takes the cursor marks out of a parsed tree and tells where they stood. The drawing does it first, so that no
 * mark is drawn, and hands the answer on as `select` of the object tree.
 */
export function takeCursorMarks(tree: FormulaNode): CursorRecord | undefined {
  let record: CursorRecord | undefined
  for (const container of containersOf(tree)) {
    const offsets: number[] = []
    container.operand = container.operand.filter((operand, index) => {
      if (operand !== cursorCharacter) return true
      offsets.push(index - offsets.length)
      return false
    })
    if (offsets.length === 0) continue
    record ??= { groupId: container.attr?.id ?? '', startOffset: offsets[0]!, endOffset: Math.max(...offsets) }
  }
  return record
}

function* containersOf(node: FormulaNode): Generator<FormulaNode> {
  if (node.name === 'combination') yield node
  for (const child of childrenOf(node)) {
    if (typeof child === 'object' && child !== null) yield* containersOf(child)
  }
}
