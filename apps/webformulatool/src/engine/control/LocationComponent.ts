/*
 * Turns a press into a cursor record, which is a group id with two child offsets, and draws the
 * record that is current. The drawing methods take no arguments but read the record back from the
 * editor, so a caller has to store it first. Equal offsets give the bar, a range gives a
 * selection, and a selected placeholder is handled apart from both. Positions are measured on
 * screen and converted to the paper's units.
 */
import type { FormulaPaper, Point } from '../core/drawing.ts'
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import type { CursorRecord, GroupInfo } from '../core/records.ts'
import { registerServices } from '../core/registerServices.ts'

/** The bar stands a little before the edge that it belongs to. */
const barGap = 2

/** Places the cursor where the mouse goes down, and draws cursor bar and tint for the present cursor. */
export class LocationComponent {
  private readonly formulaEditor: FormulaEditor
  private readonly paper: FormulaPaper
  private readonly cursorShape: SVGRectElement

  constructor(editor: FormulaEditor) {
    this.formulaEditor = editor
    this.paper = editor.requestService('render.get.paper')
    this.cursorShape = this.createCursorShape()
    registerServices(editor, this, {
      'control.reselect': this.reselect,
      'control.cursor.relocation': this.relocateCursor,
      'control.cursor.hide': this.hideCursor,
      'control.get.cursor.location': this.getCursorLocation,
    })
    editor.request('ui.canvas.container.event').on('mousedown', (event) => {
      event.preventDefault()
      this.placeCursor(event)
    })
  }

  private createCursorShape(): SVGRectElement {
    const shape = this.formulaEditor.getDocument().createElementNS('http://www.w3.org/2000/svg', 'rect')
    shape.setAttribute('class', 'formula-editor-cursor')
    shape.setAttribute('width', '1')
    shape.setAttribute('height', '0')
    shape.setAttribute('fill', 'black')
    shape.style.display = 'none'
    this.paper.addShape(shape)
    return shape
  }

  /**
   * The record is stored before the other two calls because both work from it. Updating the input
   * focuses the box without triggering its own redraw, so the redraw has to be asked for here.
   */
  private placeCursor({ target, clientX }: MouseEvent): void {
    const { groupId, startOffset, endOffset } = this.findPlace(target as Element, clientX)
    this.formulaEditor.requestService('syntax.update.record.cursor', groupId, startOffset, endOffset)
    this.formulaEditor.requestService('control.update.input')
    this.reselect()
  }

  private findPlace(target: Element, x: number): CursorRecord {
    const root = this.formulaEditor.requestService('syntax.get.root.group.info')
    // In the empty formula the target does not matter: a press anywhere selects the placeholder,
    // from 0 to 1.
    if (this.formulaEditor.requestService('syntax.has.root.placeholder')) return recordOf(root, 0, 1)
    const wrap = this.formulaEditor.requestService('position.get.wrap', target)
    if (wrap && this.formulaEditor.requestService('syntax.is.placeholder.node', wrap.id)) {
      const { group, index } = this.formulaEditor.requestService('position.get.group.info', wrap)!
      // A slot is selected as a whole, so that typing replaces it. At index 3 the record runs from
      // 3 to 4.
      return recordOf(group, index, index + 1)
    }
    const group = this.formulaEditor.requestService('position.get.group', target) ?? root
    // A group without children has one place all the same.
    return recordOf(group, Math.max(0, this.formulaEditor.requestService('position.get.location.info', x, group)))
  }

  private reselect(): void {
    const { groupId, startOffset, endOffset } = this.formulaEditor.requestService('syntax.get.record.cursor')
    this.hideCursor()
    // This test has to come before the comparison of offsets: a selected placeholder has unequal
    // offsets too and would otherwise be drawn as an ordinary range.
    if (this.formulaEditor.requestService('syntax.is.select.placeholder')) {
      const { content } = this.formulaEditor.requestService('syntax.get.group.content', groupId)
      this.formulaEditor.requestService('render.select.group', content[startOffset]!.id)
    } else if (startOffset === endOffset) {
      this.relocateCursor()
      this.formulaEditor.requestService('render.tint.current.cursor')
    } else {
      this.formulaEditor.requestService('render.select.current.cursor')
    }
  }

  private hideCursor(): void {
    this.cursorShape.style.display = 'none'
  }

  private relocateCursor(): void {
    const { startOffset, endOffset } = this.formulaEditor.requestService('syntax.get.record.cursor')
    this.hideCursor()
    // As a service this can be called while a range is selected. The bar then stays hidden.
    if (startOffset !== endOffset) return
    const { x, y, height } = this.measureCursor()
    this.cursorShape.setAttribute('height', `${height}`)
    this.cursorShape.setAttribute('transform', `translate(${x} ${y})`)
    this.cursorShape.style.display = 'block'
  }

  /** Where the cursor stands, or a selection ends, in the paper's units. */
  private getCursorLocation(): Point {
    // The container's own zoom and shift are applied to the measured place. With a shift of 30, a
    // zoom of 2 and x at 12.5, the result is 30 + 25 = 55.
    const { x, y } = this.measureCursor()
    const origin = this.paper.container.getTranslate()
    return { x: origin.x + x * this.paper.zoom, y: origin.y + y * this.paper.zoom }
  }

  /** The bar's place inside the content container, beside the child before it or else the first one. */
  private measureCursor(): Point & { height: number } {
    const { groupId, endOffset } = this.formulaEditor.requestService('syntax.get.record.cursor')
    const { groupObj, content } = this.formulaEditor.requestService('syntax.get.group.content', groupId)
    // Offsets 0 and 1 both measure the first child, 0 by its left edge and 1 by its right. A group
    // without children is measured itself.
    const neighbour = (content[Math.max(0, endOffset - 1)] ?? groupObj).getBoundingClientRect()
    const edge = endOffset === 0 ? neighbour.left : neighbour.right
    const origin = this.paper.container.node.getBoundingClientRect()
    // Bounding rectangles are in screen pixels, which both zooms have enlarged, so both are
    // divided out.
    const scale = this.formulaEditor.requestService('render.get.canvas.zoom') * this.paper.zoom
    // The gap is subtracted before scaling and so stays 2 screen pixels at any zoom. With the edge
    // at 112, the origin at 50 and a scale of 2, x is 60 / 2 = 30, which becomes 30.5.
    return {
      x: Math.floor((edge - barGap - origin.left) / scale) + 0.5,
      y: (neighbour.top - origin.top) / scale,
      height: neighbour.height / scale,
    }
  }
}

/**
 * Without an end offset the record is a plain cursor, with both offsets equal.
 */
function recordOf({ id }: GroupInfo, startOffset: number, endOffset = startOffset): CursorRecord {
  return { groupId: id, startOffset, endOffset }
}
