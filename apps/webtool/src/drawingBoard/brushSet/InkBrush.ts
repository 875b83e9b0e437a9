/*
 * Draws with a bundle of Stroke objects on the canvas's top surface. A press builds a new bundle,
 * each move updates and draws every hair with the same step, and the release passes the result to
 * convertToImg.
 */
import { BaseBrush, type Canvas, Point } from 'fabric'
import { type BrushOptions, takeOptions } from './BrushOptions'
import { convertToImg } from './convertToImg'
import { Stroke } from './Stroke'
import { getRandom } from './utilities'

const splashDistance = 30

/** Many random hairs, and splashes when it moves fast. */
export class InkBrush extends BaseBrush {
  override color = '#000'
  opacity = 1
  override width = 30
  size = 0
  _baseWidth = 20
  _inkAmount = 7
  _range = 10
  _strokes: Stroke[] = []
  _point = new Point()
  _lastPoint = new Point()

  constructor(canvas: Canvas, options: BrushOptions = {}) {
    super(canvas)
    takeOptions(this, options)
  }

  onMouseDown(pointer: Point): void {
    this.canvas.contextTop.globalAlpha = this.opacity
    this._resetTip(pointer)
  }

  onMouseMove(pointer: Point): void {
    this._render(pointer)
  }

  onMouseUp(): void {
    convertToImg.call(this)
    this.canvas.contextTop.globalAlpha = 1
  }

  setPointer(pointer: Point): void {
    // The old point must be saved before it is overwritten. Since a press also passes through
    // here, the first move is measured from the press and not from the end of the stroke before.
    this._lastPoint = this._point
    this._point = pointer.clone()
  }

  _resetTip(pointer: Point): void {
    this.setPointer(pointer)
    // A width of 30 gives 30 / 5 + 20 = 26, hence 26 hairs and a range of 13. A width or colour
    // changed later counts from the next press.
    this.size = this.width / 5 + this._baseWidth
    this._range = this.size / 2
    const { contextTop } = this.canvas
    this._strokes = Array.from({ length: Math.ceil(this.size) }, () =>
      new Stroke(contextTop, pointer, this._range, this.color, this.width, this._inkAmount))
  }

  _render(pointer = this._point): void {
    this.setPointer(pointer)
    const delta = this._point.subtract(this._lastPoint)
    const distance = this._point.distanceFrom(this._lastPoint)
    for (const stroke of this._strokes) {
      stroke.update(pointer, delta, distance)
      stroke.draw()
    }
    // A step of exactly 30 leaves no splash.
    if (distance > splashDistance) this.drawSplash(pointer, this._inkAmount)
  }

  drawSplash(pointer: Point, amount: number): void {
    const context = this.canvas.contextTop
    const count = getRandom(12)
    context.save()
    context.fillStyle = this.color
    for (let index = 0; index < count; index++) {
      const distance = getRandom(amount * 10, 1)
      // The angle spans a full turn, so drops may fall on all sides of the pointer.
      const angle = getRandom(2 * Math.PI)
      context.beginPath()
      context.arc(pointer.x + distance * Math.sin(angle), pointer.y + distance * Math.cos(angle), getRandom(amount) / 2, 0, 2 * Math.PI)
      context.fill()
    }
    context.restore()
  }
}
