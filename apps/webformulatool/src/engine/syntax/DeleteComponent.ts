import type { CursorRecord } from '../core/records.ts'
import type { FormulaNode } from '../tree/formulaTree.ts'
import { isGroup, isNode, placeholder } from '../tree/nodes.ts'
import type { SyntaxComponent } from './SyntaxComponent.ts'

/**
 * Carries out one Backspace on the formula tree. A structure is selected first and removed the second time, and what
 * would leave a container empty leaves a placeholder there.
 */
export class DeleteComponent {
  private readonly syntax: SyntaxComponent

  constructor(syntax: SyntaxComponent) {
    this.syntax = syntax
  }

  /** True when the tree changed and must be drawn again, false when only the cursor moved or nothing happened. */
  deleteGroup(): boolean {
    const record = this.syntax.getCursorRecord()
    const { groupId, startOffset, endOffset } = record
    const node = this.syntax.getGroupNode(groupId)
    const isAtStart = startOffset === 0 && endOffset === 0
    // Nothing is around the root: there a placeholder among symbols goes like one of them.
    const isAmongRootSymbols = this.syntax.isRootTree(node) && node.operand.length > 1
    if (isAtStart || (this.syntax.isSelectPlaceholder() && !isAmongRootSymbols)) {
      this.selectParentContainer(groupId)
      return false
    }
    return startOffset === endOffset ? this.deletePrevGroup(node, record) : this.deleteSelection(node, record)
  }

  private deletePrevGroup(node: FormulaNode, { groupId, startOffset }: CursorRecord): boolean {
    const previous = node.operand[startOffset - 1]
    const isOnly = node.operand.length === 1
    if (isNode(previous) && !(isOnly && !this.syntax.isGroupNode(previous.attr!.id))) {
      this.syntax.updateCursor({ groupId, startOffset: startOffset - 1, endOffset: startOffset })
      return false
    }
    return this.deleteSelection(node, { groupId, startOffset: startOffset - 1, endOffset: startOffset })
  }

  private deleteSelection(node: FormulaNode, { groupId, startOffset, endOffset }: CursorRecord): boolean {
    node.operand.splice(startOffset, endOffset - startOffset)
    const isEmptied = node.operand.length === 0
    if (isEmptied) node.operand.push(placeholder())
    this.syntax.updateCursor({ groupId, startOffset, endOffset: isEmptied ? 1 : startOffset })
    return true
  }

  /** Selects the structure or braced group around a container, if there is one. */
  private selectParentContainer(groupId: string): void {
    let place = this.syntax.placeOf(this.syntax.getGroupNode(groupId))
    while (place && !isGroup(place.parent)) place = this.syntax.placeOf(place.parent)
    if (!place) return
    const { parent, index } = place
    this.syntax.updateCursor({ groupId: parent.attr!.id, startOffset: index, endOffset: index + 1 })
  }
}
