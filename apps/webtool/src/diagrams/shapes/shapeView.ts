import { type LogicFlow, RectNode } from '@logicflow/core'
import { draw, type DrawingClass, type Piece } from './ElementDefinition'

type Outline = LogicFlow.CommonTheme
export type Size = LogicFlow.RectSize
export type Corner = [x: number, y: number]

/** A drawing class for a shape, given by pieces around the node's centre; the kit adds the label and the resize handles. */
export function shapeView(drawShape: (size: Size, outline: Outline) => Piece[]): DrawingClass {
  return class extends RectNode {
    override getShape() {
      const { model } = this.props
      const { x, y, width, height } = model
      return draw('g', { transform: `translate(${x} ${y})` }, drawShape({ width, height }, model.getNodeStyle()))
    }
  }
}

/** A closed shape whose corners are fractions of the node's width and height. */
export function polygonView(corners: Corner[]): DrawingClass {
  return shapeView((size, outline) => [polygon(corners, size, outline)])
}

export function polygon(corners: Corner[], { width, height }: Size, outline: Outline): Piece {
  return draw('polygon', { ...outline, points: corners.map(([x, y]) => `${x * width},${y * height}`).join(' ') })
}

export function ellipse(cx: number, cy: number, rx: number, ry: number, outline: Outline): Piece {
  return draw('ellipse', { ...outline, cx, cy, rx, ry })
}

export function line(x1: number, y1: number, x2: number, y2: number, outline: Outline): Piece {
  return draw('line', { ...outline, x1, y1, x2, y2 })
}
