/*
 * Draws each move as a row of shifted copies of the same segment on the canvas's top surface. The
 * press fixes colour and size, and the release passes the stroke to convertToImg.
 */
import { BaseBrush, type Canvas, Point } from 'fabric'
import { type BrushOptions, takeOptions } from './BrushOptions'
import { convertToImg } from './convertToImg'

/** A flat tip: parallel lines side by side along the diagonal. */
export class MarkerBrush extends BaseBrush {
  override color = '#000'
  opacity = 1
  override width = 30
  _baseWidth = 10
  _lineWidth = 3
  _size = 0
  _lastPoint = new Point()

  constructor(canvas: Canvas, options: BrushOptions = {}) {
    super(canvas)
    takeOptions(this, options)
    canvas.contextTop.globalAlpha = this.opacity
    canvas.contextTop.lineJoin = 'round'
    canvas.contextTop.lineCap = 'round'
  }

  onMouseDown(pointer: Point): void {
    const { contextTop } = this.canvas
    this._lastPoint = pointer.clone()
    contextTop.strokeStyle = this.color
    contextTop.lineWidth = this._lineWidth
    this._size = this.width + this._baseWidth
  }

  onMouseMove(pointer: Point): void {
    this._render(pointer)
  }

  onMouseUp(): void {
    // This does not thin out or thicken the next stroke, as _render sets the alpha again for each
    // line.
    this.canvas.contextTop.globalAlpha = 1
    convertToImg.call(this)
  }

  _render(pointer = this._lastPoint): void {
    const { contextTop } = this.canvas
    const last = this._lastPoint
    contextTop.beginPath()
    for (let line = 0; line < this._size / this._lineWidth / 2; line++) {
      const offset = (this._lineWidth - 1) * line
      contextTop.globalAlpha = 0.8 * this.opacity
      contextTop.moveTo(last.x + offset, last.y + offset)
      contextTop.lineTo(pointer.x + offset, pointer.y + offset)
      // The lines so far are stroked again, which makes the upper edge the densest.
      contextTop.stroke()
    }
    this._lastPoint = pointer.clone()
  }
}
