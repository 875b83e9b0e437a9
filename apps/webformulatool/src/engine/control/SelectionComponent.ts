/*
 * Follows the mouse from press to release and turns its path into a cursor record. A press
 * remembers the group and offset where it began; once the pointer has gone far enough, further
 * moves with the button held store a new record and redraw it. The input box is not brought up to
 * date until the press ends. Double click and "select all" skip these states and store a finished
 * range. Start offsets may be greater than end offsets, since a drag can run to the left.
 */
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import type { CursorRecord, GroupInfo, GroupLocation } from '../core/records.ts'
import { registerServices } from '../core/registerServices.ts'

/** Screen pixels that the pointer moves before a press becomes a drag. */
const MAX_DISTANCE = 10

/**
 * A bit in the mask MouseEvent.buttons, not the index in MouseEvent.button, where the left button
 * is 0.
 */
const LEFT_BUTTON = 1

/** Turns a drag, a double click and "select all" into a selection. */
export class SelectionComponent {
  private readonly formulaEditor: FormulaEditor
  /**
   * Holds from the press until the pointer has moved far enough, when isDrag takes over.
   */
  private isMousedown = false
  private isDrag = false
  private startPoint = { x: -1, y: -1 }
  private startGroupIsPlaceholder = false
  /**
   * Set by a press. It is read during a drag, which can not begin without one.
   */
  private startGroup!: { groupInfo: GroupInfo; offset: number }

  constructor(editor: FormulaEditor) {
    this.formulaEditor = editor
    registerServices(editor, this, { 'control.select.all': this.selectAll })
    const canvas = editor.request('ui.canvas.container.event')
    canvas.on('mousedown', (event) => this.startPress(event))
    canvas.on('mouseup', (event) => {
      event.preventDefault()
      this.endPress()
    })
    canvas.on('mousemove', (event) => {
      event.preventDefault()
      this.movePointer(event)
    })
    // The browser sends this after two full presses, so the selection made here replaces the
    // cursor that they placed.
    canvas.on('dblclick', ({ target }) => this.selectByTarget(target as Element))
  }

  /** Runs after the cursor has been placed where the mouse went down. */
  private startPress(event: MouseEvent): void {
    event.preventDefault()
    // The empty formula has nothing to drag across. No state is set, so later moves of this press
    // are ignored.
    if (this.formulaEditor.requestService('syntax.has.root.placeholder')) return
    const { groupId, startOffset } = this.formulaEditor.requestService('syntax.get.record.cursor')
    this.isMousedown = true
    this.startPoint = { x: event.clientX, y: event.clientY }
    // The record of a pressed placeholder is already a range, and its start offset is the slot's
    // left side. The drag needs to know this to keep the slot inside the selection.
    this.startGroupIsPlaceholder = this.formulaEditor.requestService('syntax.is.select.placeholder')
    this.startGroup = {
      groupInfo: this.formulaEditor.requestService('syntax.get.group.content', groupId),
      offset: startOffset,
    }
  }

  private endPress(): void {
    this.isDrag = false
    this.isMousedown = false
    // During the drag the box still holds the old selection. Without this step the next typed
    // character would go to the wrong place.
    this.formulaEditor.requestService('control.update.input')
    // A drag may end before it has selected anything.
    this.formulaEditor.requestService('control.reselect')
  }

  /**
   * The move that crosses the distance only starts the drag and clears what is drawn. The
   * selection begins with the move after it.
   */
  private movePointer({ target, clientX, clientY, buttons }: MouseEvent): void {
    const isHeld = (buttons & LEFT_BUTTON) !== 0
    if (this.isDrag && isHeld) {
      this.formulaEditor.requestService('syntax.update.record.cursor', this.findSelection(target as Element, clientX))
      this.formulaEditor.requestService('control.reselect')
    } else if ((this.isDrag || this.isMousedown) && !isHeld) {
      // The button was released outside of the canvas.
      this.endPress()
    } else if (this.isMousedown && this.isFarFromStart(clientX, clientY)) {
      this.formulaEditor.requestService('control.cursor.hide')
      this.formulaEditor.requestService('render.clear.select')
      this.isDrag = true
      this.isMousedown = false
    }
  }

  private isFarFromStart(x: number, y: number): boolean {
    // The larger of the two axes counts, and it has to exceed the limit: 10 across and 10 down is
    // still a press, 11 across is a drag.
    return Math.max(Math.abs(x - this.startPoint.x), Math.abs(y - this.startPoint.y)) > MAX_DISTANCE
  }

  /** From the place of the press to the pointer, in the innermost group that holds both. */
  private findSelection(target: Element, x: number): CursorRecord {
    const { groupInfo: start, offset } = this.startGroup
    const isRight = x > this.startPoint.x
    const current =
      this.formulaEditor.requestService('position.get.group', target) ??
      this.formulaEditor.requestService('syntax.get.root.group.info')
    const place = Math.max(0, this.formulaEditor.requestService('position.get.location.info', x, current))

    // For a placeholder pressed at offset 2, dragging left to place 1 gives 3 to 1, and dragging
    // right while still at place 2 gives 2 to 3. Both ranges include the slot.
    if (start.id === current.id) {
      // The placeholder that was pressed stays selected.
      const startOffset = this.startGroupIsPlaceholder && !isRight ? offset + 1 : offset
      const endOffset = this.startGroupIsPlaceholder && isRight && place === offset ? place + 1 : place
      return { groupId: start.id, startOffset, endOffset }
    }
    // The pointer is inside a structure that stands in the starting group, so that structure is
    // taken whole or left out. Equal groups have to be dealt with before this, because an element
    // also contains itself.
    if (start.groupObj.contains(current.groupObj)) {
      return { groupId: start.id, startOffset: offset, endOffset: this.findEnd(start, target, x) }
    }
    // The press was inside a structure of the pointer's group. With that structure at index 1, a
    // drag to the right starts at 1 and one to the left at 2, so the structure is selected either
    // way.
    if (current.groupObj.contains(start.groupObj)) {
      const index = this.formulaEditor.requestService('position.get.index', current.groupObj, start.groupObj)
      return { groupId: current.id, startOffset: isRight ? index : index + 1, endOffset: place }
    }
    // Neither group holds the other, as with two slots of the formula, so a group around both has
    // to be found.
    return this.findCommonSelection(current, isRight, x)
  }

  /**
   * Climbs from the starting group, one enclosing group at a time, until the group also holds the
   * pointer's. The index then tells which child of that group the drag came from.
   */
  private findCommonSelection(current: GroupInfo, isRight: boolean, x: number): CursorRecord {
    let element: Element = this.startGroup.groupInfo.groupObj
    let location: GroupLocation
    do {
      location = this.formulaEditor.requestService('position.get.group.info', element)!
      element = location.group.groupObj
    } while (!element.contains(current.groupObj))
    const { group, index } = location
    const currentIndex = this.formulaEditor.requestService('position.get.index', element, current.groupObj)
    // Both ends in one structure, as in numerator and denominator: the whole structure.
    if (index === currentIndex) return { groupId: group.id, startOffset: index, endOffset: index + 1 }
    return {
      groupId: group.id,
      startOffset: isRight ? index : index + 1,
      endOffset: this.findEnd(group, current.groupObj, x),
    }
  }

  /** The place before or after the child that holds the element, whichever is nearer to x. */
  private findEnd(group: GroupInfo, element: Element, x: number): number {
    // For the child at index 3 the result is 3 in its left half and 4 in its right half.
    const index = this.formulaEditor.requestService('position.get.index', group.groupObj, element)
    const isRightHalf = this.formulaEditor.requestService('position.get.area', group.content[index]!, x)
    return isRightHalf ? index + 1 : index
  }

  /** Selects the content of the container under the pointer, or the whole structure that it is on. */
  private selectByTarget(target: Element): void {
    const group = this.formulaEditor.requestService('position.get.parent.group', target)
    if (!group) return
    if (this.formulaEditor.requestService('syntax.is.root.node', group.id)) {
      this.selectAll()
    } else if (this.formulaEditor.requestService('syntax.is.virtual.node', group.id)) {
      // A virtual group is not selected by its content but as one child of the group that holds
      // it.
      const { group: holder, index } = this.formulaEditor.requestService('position.get.group.info', group.groupObj)!
      this.select(holder.id, index, index + 1)
    } else {
      this.select(group.id, 0, group.content.length)
    }
  }

  private selectAll(): void {
    const { id, content } = this.formulaEditor.requestService('syntax.get.root.group.info')
    this.select(id, 0, content.length)
  }

  /**
   * Double click and "select all" both end here, so the drawn selection and the input box follow
   * the same record.
   */
  private select(groupId: string, startOffset: number, endOffset: number): void {
    this.formulaEditor.requestService('syntax.update.record.cursor', groupId, startOffset, endOffset)
    this.formulaEditor.requestService('control.reselect')
    this.formulaEditor.requestService('control.update.input')
  }
}
