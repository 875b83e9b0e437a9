/*
 * Carries a single point along with the brush and paints its way. The constructor picks a starting
 * place around the pointer, update moves the point and sets the width, and draw paints the way of
 * the latest update only.
 */
import type { Point } from 'fabric'
import { getRandom } from './utilities'

/** One hair of the ink brush. It starts somewhere within the tip and gets thinner the faster the brush moves. */
export class Stroke {
  _currentLineWidth: number
  _lastPoint?: Point
  _point: Point

  constructor(
    readonly context: CanvasRenderingContext2D,
    pointer: Point,
    range: number,
    readonly color: string,
    readonly lineWidth: number,
    readonly inkAmount: number,
  ) {
    const distance = getRandom(range)
    const [turn, angle] = [getRandom(2 * Math.PI), getRandom(2 * Math.PI)]
    const [across, along] = [distance * Math.sin(angle), (distance / 2) * Math.cos(angle)]
    // The offset lies in a randomly tilted ellipse, half as deep as it is wide. Cloning keeps the
    // caller's point unchanged.
    this._point = pointer.clone().setXY(
      pointer.x + across * Math.cos(turn) - along * Math.sin(turn),
      pointer.y + across * Math.sin(turn) + along * Math.cos(turn),
    )
    this._currentLineWidth = lineWidth
    context.lineCap = 'round'
  }

  update(_pointer: Point, delta: Point, distance: number): void {
    // Copied first, because addEquals changes the point in place and the line would lose its
    // length.
    this._lastPoint = this._point.clone()
    this._point.addEquals(delta)
    const ink = this.inkAmount / (distance + 1)
    // With lineWidth 30 and inkAmount 7, a distance of 69 gives 7 / 70 = 0.1 and a width of 3.
    this._currentLineWidth = this.lineWidth * (ink > 0.3 ? 0.2 : Math.max(0, ink))
  }

  draw(): void {
    this.context.save()
    this.line(this.context, this._lastPoint ?? this._point, this._point, this.color, this._currentLineWidth)
    this.context.restore()
  }

  line(context: CanvasRenderingContext2D, from: Point, to: Point, color: string, width: number): void {
    context.strokeStyle = color
    context.lineWidth = width
    context.beginPath()
    context.moveTo(from.x, from.y)
    context.lineTo(to.x, to.y)
    context.stroke()
  }
}
