import type { CursorRecord, FormulaEditor, GroupObject } from '../engine/index.ts'

/** Marks the selection, or the group that holds the cursor. One group is tinted at a time. */
export class SelectionTint {
  private lastSelect: GroupObject | undefined

  constructor(private readonly formulaEditor: FormulaEditor) {}

  clear(): void {
    this.lastSelect?.unselect()
    // The next drawing keeps the elements, but not their sizes.
    this.lastSelect = undefined
  }

  /** The whole formula is not tinted as the place of the cursor. */
  selectGroup(id: string): void {
    const group = this.findGroup(id)
    this.clear()
    if (group.node.hasAttribute('data-root')) return
    this.lastSelect = group
    group.select()
  }

  selectAll(id: string): void {
    const group = this.findGroup(id)
    this.clear()
    this.lastSelect = group
    group.selectAll()
  }

  selectCursorGroup(): void {
    this.selectGroup(this.getRecord().groupId)
  }

  /** Highlights what is selected. */
  selectRange(): void {
    const { groupId, startOffset, endOffset } = this.getRecord()
    const group = this.findGroup(groupId)
    const [first, last] = [group.operands[startOffset], group.operands[endOffset - 1]]
    this.clear()
    if (!first || !last) return
    const left = first.getRenderBox(group).x
    const end = last.getRenderBox(group)
    this.lastSelect = group
    group.setBoxWidth(end.x + end.width - left)
    group.setBoxTranslate(left, 0)
    group.selectAll()
  }

  private findGroup(id: string): GroupObject {
    return this.formulaEditor.requestService('syntax.get.group.object', id)
  }

  private getRecord(): CursorRecord {
    return this.formulaEditor.requestService('syntax.get.record.cursor')
  }
}
