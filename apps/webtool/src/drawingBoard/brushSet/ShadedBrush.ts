import { BaseBrush, type Canvas, type Point } from 'fabric'
import { type BrushOptions, takeOptions } from './BrushOptions'
import { convertToImg } from './convertToImg'
import { colorValues } from './utilities'

/** A pencil that shades: each new point is joined with the stroke's earlier ones nearby. */
export class ShadedBrush extends BaseBrush {
  override color = '#000'
  opacity = 0.1
  override width = 1
  shadeDistance = 1000
  _points: Point[] = []

  constructor(canvas: Canvas, options: BrushOptions & { shadeDistance?: number } = {}) {
    super(canvas)
    takeOptions(this, options, 0.3)
    this.shadeDistance = options.shadeDistance || 1000
  }

  onMouseDown(pointer: Point): void {
    const { contextTop } = this.canvas
    this._points = [pointer]
    const [red, green, blue] = colorValues(this.color)!
    contextTop.strokeStyle = `rgba(${[red, green, blue, this.opacity].join(',')})`
    contextTop.lineWidth = this.width
    contextTop.lineJoin = 'round'
    contextTop.lineCap = 'round'
  }

  onMouseMove(pointer: Point): void {
    const previous = this._points.at(-1)!
    this._points.push(pointer)
    this.#line(previous.x, previous.y, pointer.x, pointer.y)
    for (const point of this._points) {
      const [x, y] = [point.x - pointer.x, point.y - pointer.y]
      if (x * x + y * y < this.shadeDistance) this.#line(pointer.x + x * 0.2, pointer.y + y * 0.2, point.x - x * 0.2, point.y - y * 0.2)
    }
  }

  onMouseUp(): void {
    if (this._points.length > 1) convertToImg.call(this)
  }

  /** The canvas asks for this when it has to draw a stroke anew; ours stays on the top surface. */
  _render(): void {}

  #line(fromX: number, fromY: number, toX: number, toY: number): void {
    const { contextTop } = this.canvas
    contextTop.beginPath()
    contextTop.moveTo(fromX, fromY)
    contextTop.lineTo(toX, toY)
    contextTop.stroke()
  }
}
