import type { CursorRecord } from '../core/records.ts'
import { childrenOf, type FormulaNode } from '../tree/formulaTree.ts'
import { isGroup, isNode } from '../tree/nodes.ts'
import type { SyntaxComponent } from './SyntaxComponent.ts'
import type { TreePlace } from './TreeMap.ts'

type Direction = 'left' | 'right'
type Child = string | FormulaNode | undefined

/**
 * Moves the cursor one step through the formula: into a structure's slots and out of them again, and onto a
 * placeholder as a whole. A step that has nowhere to go gives null and leaves the cursor alone.
 */
export class MoveComponent {
  private readonly syntax: SyntaxComponent

  constructor(syntax: SyntaxComponent) {
    this.syntax = syntax
  }

  leftMove(): void {
    this.record(this.updateCursorGoLeft(this.syntax.getCursorRecord()))
  }

  rightMove(): void {
    this.record(this.updateCursorGoRight(this.syntax.getCursorRecord()))
  }

  private record(step: CursorRecord | null): void {
    if (step) this.syntax.updateCursor(step)
  }

  private updateCursorGoLeft({ groupId, startOffset, endOffset }: CursorRecord): CursorRecord | null {
    const group = this.syntax.getGroupNode(groupId)
    if (this.syntax.isSelectPlaceholder()) return this.locateOuterLeftIndex({ parent: group, index: startOffset })
    if (startOffset !== endOffset) return at(group, startOffset)
    if (startOffset === 0) return this.locateOuterIndex(group, 'left')
    const previous = childrenOf(group)[startOffset - 1]
    if (isEnterable(previous)) return this.locateIndex(previous, 'left')
    return at(group, startOffset - 1, isPlaceholder(previous) ? startOffset : startOffset - 1)
  }

  private updateCursorGoRight({ groupId, startOffset, endOffset }: CursorRecord): CursorRecord | null {
    const group = this.syntax.getGroupNode(groupId)
    const children = childrenOf(group)
    if (this.syntax.isSelectPlaceholder()) return this.locateOuterRightIndex({ parent: group, index: startOffset })
    if (startOffset !== endOffset) return at(group, endOffset)
    if (endOffset === children.length) return this.locateOuterIndex(group, 'right')
    const next = children[endOffset]
    if (isEnterable(next)) return this.locateIndex(next, 'right')
    return at(group, isPlaceholder(next) ? endOffset : endOffset + 1, endOffset + 1)
  }

  /** Enters a container or structure, coming from its right end when the cursor goes left. */
  private locateIndex(node: FormulaNode, direction: Direction): CursorRecord {
    return direction === 'left' ? this.locateLeftIndex(node) : this.locateRightIndex(node)
  }

  private locateLeftIndex(node: FormulaNode): CursorRecord {
    const children = childrenOf(node)
    const last = children[children.length - 1]
    if (isGroup(last) && (children.length === 1 || !isGroup(node))) return this.locateLeftIndex(last)
    return at(node, isPlaceholder(last) ? children.length - 1 : children.length, children.length)
  }

  private locateRightIndex(node: FormulaNode): CursorRecord {
    const [first] = childrenOf(node)
    if (isGroup(first)) return this.locateRightIndex(first)
    return at(node, 0, isPlaceholder(first) ? 1 : 0)
  }

  /** Leaves a container or structure. */
  private locateOuterIndex(node: FormulaNode, direction: Direction): CursorRecord | null {
    const place = this.syntax.placeOf(node)
    if (!place) return null
    return direction === 'left' ? this.locateOuterLeftIndex(place) : this.locateOuterRightIndex(place)
  }

  private locateOuterLeftIndex({ parent, index }: TreePlace): CursorRecord | null {
    if (index === 0) return this.canHoldCursorBeside(parent) ? at(parent, 0) : this.locateOuterIndex(parent, 'left')
    if (isGroup(parent)) return at(parent, index)
    return this.locateLeftIndex(childrenOf(parent)[index - 1] as FormulaNode)
  }

  private locateOuterRightIndex({ parent, index }: TreePlace): CursorRecord | null {
    const children = childrenOf(parent)
    if (index === children.length - 1) {
      // Behind a structure one writes on, also where it fills its slot, as in the root of b²−4ac.
      const isBehindStructure = isGroup(parent) && isStructure(children[index])
      return isBehindStructure || this.canHoldCursorBeside(parent) ? at(parent, children.length) : this.locateOuterIndex(parent, 'right')
    }
    const next = children[index + 1]
    if (!isGroup(next)) return at(parent, index + 1)
    return at(next, 0, isPlaceholder(childrenOf(next)[0]) ? 1 : 0)
  }

  /** Beside the only child of a slot the cursor would look as if it stood outside of the slot. */
  private canHoldCursorBeside(parent: FormulaNode): boolean {
    return isGroup(parent) && (childrenOf(parent).length > 1 || parent.attr?.['data-root'] !== undefined)
  }
}

function isPlaceholder(child: Child): boolean {
  return isNode(child) && child.name === 'placeholder'
}

function isStructure(child: Child): boolean {
  return isEnterable(child) && !isGroup(child)
}

/** A container, or a structure with slots. */
function isEnterable(child: Child): child is FormulaNode {
  return isNode(child) && child.attr?.['data-type'] !== undefined
}

function at(container: FormulaNode, startOffset: number, endOffset = startOffset): CursorRecord {
  return { groupId: container.attr!.id, startOffset, endOffset }
}
