/*
 * Draws straight onto the canvas's top surface: a press sets the styles, each move adds a segment
 * from the last point, and the release hands the stroke to convertToImg.
 */
import { BaseBrush, type Canvas, Point } from 'fabric'
import { type BrushOptions, takeOptions } from './BrushOptions'
import { convertToImg } from './convertToImg'
import { colorValues } from './utilities'

/** Draws the way of the pointer in segments of one width. */
export class CircleBrush extends BaseBrush {
  override color = '#000'
  bgColor = '#fff'
  opacity = 1
  override width = 1
  _lastPoint = new Point()
  _drawn = false

  constructor(canvas: Canvas, options: BrushOptions & { bgColor?: string } = {}) {
    super(canvas)
    // The field defaults above are set once super returns, so the options must be taken after it
    // to win over them.
    takeOptions(this, options)
    this.bgColor = options.bgColor || '#fff'
  }

  onMouseDown(pointer: Point): void {
    const { contextTop } = this.canvas
    this._lastPoint = pointer.clone()
    this._drawn = false
    contextTop.globalAlpha = this.opacity
    contextTop.fillStyle = `rgba(${colorValues(this.bgColor)!.join(',')})`
    contextTop.strokeStyle = `rgba(${colorValues(this.color)!.join(',')})`
    contextTop.lineWidth = this.width
  }

  onMouseMove(pointer: Point): void {
    const { contextTop } = this.canvas
    const last = this._lastPoint
    contextTop.beginPath()
    contextTop.moveTo(last.x, last.y)
    for (const { x, y } of [last, pointer, pointer, last]) contextTop.lineTo(x, y)
    contextTop.fill()
    contextTop.stroke()
    this._lastPoint = pointer.clone()
    this._drawn = true
  }

  onMouseUp(): void {
    // A press without a move has drawn nothing, so nothing is converted.
    if (this._drawn) convertToImg.call(this)
    // takeOptions reads this alpha when no opacity is given; left as it was, it could become the
    // next brush's opacity.
    this.canvas.contextTop.globalAlpha = 1
  }

  _render(): void {}
}
