/*
 * Defines the basic shapes of the diagrams, each as a type name with a data class and a view.
 * Simple ones take their view from the kit; the others are drawn by shapeView or polygonView
 * around the node's centre, with x to the right and y downwards. Corners are fractions of the
 * node's size, so -0.5 and 0.5 are its edges and a shape follows when the node is resized. The
 * data classes from sized differ from RectNewModel in their first size alone.
 */
import { DiamondNode as DiamondView, EllipseNode as EllipseView, RectNode as RectView, TextNode as TextNewNode } from '@logicflow/core'
import { CircleNewModel, DiamondModel, EllipseNewModel, RectNewModel, RectRadiusModel, TextNewModel } from './baseModels'
import { draw, type ElementDefinition, type NodeDataClass, type Piece } from './ElementDefinition'
import { ellipse, line, polygon, polygonView, shapeView, type Size } from './shapeView'

/** A data class that begins with another size. */
export function sized(width: number, height: number): NodeDataClass {
  return class extends RectNewModel {
    /**
     * A getter lies on the prototype and so already answers while the base constructor runs; a
     * field would be set only after it.
     */
    override get firstSize(): Size {
      return { width, height }
    }
  }
}

/** How thick the arms of the signs are, as a fraction of their box. */
const arm = 1 / 6

export const CircleNode: ElementDefinition = { type: 'pro-circle', view: EllipseView, model: CircleNewModel }
export const RectNode: ElementDefinition = { type: 'pro-rect', view: RectView, model: RectNewModel }
export const RectRadiusNode: ElementDefinition = { type: 'rect-radius', view: RectView, model: RectRadiusModel }
export const EllipseNode: ElementDefinition = { type: 'pro-ellipse', view: EllipseView, model: EllipseNewModel }
export const DiamondNode: ElementDefinition = { type: 'pro-diamond', view: DiamondView, model: DiamondModel }
export const TextNode: ElementDefinition = { type: 'pro-text', view: TextNewNode, model: TextNewModel }

/**
 * The pieces are painted in this order, the top ellipse last so that it covers the body's upper
 * edge. At 60 by 80 the ellipses have their centres at y -26.7 and 26.7 and a half height of 13.3,
 * so they just reach the node's edges at -40 and 40. The body has no visible stroke, which is why
 * its sides are separate lines.
 */
export const CylindeNode: ElementDefinition = {
  type: 'cylinde',
  model: sized(60, 80),
  view: shapeView(({ width: w, height }, outline) => [
    ellipse(0, height / 3, w / 2, height / 6, outline),
    // The body hides the upper half of the bottom.
    draw('rect', { ...outline, x: -w / 2, y: -height / 3, width: w, height: (2 * height) / 3, stroke: 'transparent' }),
    line(-w / 2, -height / 3, -w / 2, height / 3, outline),
    line(w / 2, -height / 3, w / 2, height / 3, outline),
    ellipse(0, -height / 3, w / 2, height / 6, outline),
  ]),
}

/**
 * Points to the right: two corners on the left edge, the third halfway down the right one.
 */
export const TriangleNode: ElementDefinition = {
  type: 'triangle',
  model: RectNewModel,
  view: polygonView([[-0.5, 0.5], [-0.5, -0.5], [0.5, 0]]),
}

/**
 * At 100 by 60 the top edge runs from x -20 to 50 and the bottom from -50 to 20, a slant of 30.
 */
export const ParallelogramNode: ElementDefinition = {
  type: 'parallelogram',
  model: sized(100, 60),
  view: polygonView([[-0.5, 0.5], [-0.2, -0.5], [0.5, -0.5], [0.2, 0.5]]),
}

/**
 * At 40 by 80 the head reaches from y -40 to -20, where the trunk begins; the trunk ends at 16 and
 * the legs at 40. The last rectangle can't be seen, but a transparent fill still takes the
 * pointer, so the gaps between the thin lines can be grabbed too.
 */
export const ActorNode: ElementDefinition = {
  type: 'actor',
  model: sized(40, 80),
  view: shapeView(({ width: w, height }, outline) => [
    ellipse(0, (-3 * height) / 8, w / 4, height / 8, outline),
    line(-w / 2, -height / 8, w / 2, -height / 8, outline),
    line(0, -height / 4, 0, height / 5, outline),
    line(0, height / 5, -w / 2, height / 2, outline),
    line(0, height / 5, w / 2, height / 2, outline),
    draw('rect', { x: -w / 5, y: -height / 2, width: (2 * w) / 5, height, fill: 'transparent' }),
  ]),
}

/**
 * The path has fixed coordinates in a box of 37 units, which the inner svg scales to the node,
 * about 2.16 times at 80 by 80. By SVG's default the scale is the same both ways, so in a node
 * that isn't square the star is centred and not stretched. The stroke is scaled with it.
 */
export const StarNode: ElementDefinition = {
  type: 'star',
  model: sized(80, 80),
  view: shapeView(({ width, height }, outline) => [
    draw('svg', { x: -width / 2, y: -height / 2, width, height, viewBox: '0 0 37 37' }, draw('path', {
      ...outline,
      d: 'M0.36922 13.46587H13.35617L17.36924 0.09702L21.38231 13.46587H34.36925L23.86261 21.72818L27.87588 35.09703L17.36923 26.8345L6.86259 35.09703L10.87586 21.72818Z',
    })),
  ]),
}

export const PentagonNode: ElementDefinition = {
  type: 'pentagon',
  model: sized(80, 80),
  view: polygonView([[-0.5, 0], [0, -0.5], [0.5, 0], [0.3, 0.5], [-0.3, 0.5]]),
}

export const HexagonNode: ElementDefinition = {
  type: 'hexagon',
  model: sized(80, 80),
  view: polygonView([[-0.28, -0.5], [0.28, -0.5], [0.5, 0], [0.28, 0.5], [-0.28, 0.5], [-0.5, 0]]),
}

export const SeptagonNode: ElementDefinition = {
  type: 'septagon',
  model: sized(80, 80),
  view: polygonView([[0, -0.5], [0.395, -0.3], [0.5, 0.145], [0.225, 0.5], [-0.225, 0.5], [-0.5, 0.145], [-0.395, -0.3]]),
}

/** Stored drawings know the shape with eight corners under this name. */
export const HeptagonNode: ElementDefinition = {
  type: 'heptagon',
  model: sized(80, 80),
  view: polygonView([
    [-0.205, -0.5], [0.205, -0.5], [0.5, -0.205], [0.5, 0.205], [0.205, 0.5], [-0.205, 0.5], [-0.5, 0.205], [-0.5, -0.205],
  ]),
}

export const TrapezoidNode: ElementDefinition = {
  type: 'trapezoid',
  model: sized(80, 80),
  view: polygonView([[-0.31, -0.5], [0.31, -0.5], [0.5, 0.5], [-0.5, 0.5]]),
}

/**
 * The bars reach `arm` to both sides of the axes, so each is a third of the box thick: 26.7 at 80.
 */
export const CrossNode: ElementDefinition = {
  type: 'cross',
  model: sized(80, 80),
  view: polygonView([
    [-0.5, -arm], [-arm, -arm], [-arm, -0.5], [arm, -0.5], [arm, -arm], [0.5, -arm],
    [0.5, arm], [arm, arm], [arm, 0.5], [-arm, 0.5], [-arm, arm], [-0.5, arm],
  ]),
}

/**
 * Fills its whole box, so the height of the node is the thickness of the bar.
 */
export const MinusNode: ElementDefinition = {
  type: 'minus',
  model: sized(80, 20),
  view: polygonView([[-0.5, -0.5], [0.5, -0.5], [0.5, 0.5], [-0.5, 0.5]]),
}

/**
 * The four notches lie on the axes at a distance of `arm`, 13.3 at 80 by 80; each arm ends in a
 * slanted cut between two edges of the box.
 */
export const TimesNode: ElementDefinition = {
  type: 'times',
  model: sized(80, 80),
  view: polygonView([
    [-0.5, -1 / 3], [-1 / 3, -0.5], [0, -arm], [1 / 3, -0.5], [0.5, -1 / 3], [arm, 0],
    [0.5, 1 / 3], [1 / 3, 0.5], [0, arm], [-1 / 3, 0.5], [-0.5, 1 / 3], [-arm, 0],
  ]),
}

/**
 * At 80 by 80 the bar covers y -10 to 10, and the dots have their centres at -30 and 30 with a
 * radius of 10, which leaves a gap of 10.
 */
export const DivideNode: ElementDefinition = {
  type: 'divide',
  model: sized(80, 80),
  view: shapeView((size, outline): Piece[] => [
    polygon([[-0.5, -1 / 8], [0.5, -1 / 8], [0.5, 1 / 8], [-0.5, 1 / 8]], size, outline),
    ...[-3, 3].map((eighths) => ellipse(0, (eighths * size.height) / 8, size.width / 8, size.height / 8, outline)),
  ]),
}

export const shapes = [
  CircleNode, RectNode, RectRadiusNode, EllipseNode, DiamondNode, TextNode, CylindeNode, TriangleNode, ParallelogramNode, ActorNode,
  StarNode, PentagonNode, HexagonNode, SeptagonNode, HeptagonNode, TrapezoidNode, CrossNode, MinusNode, TimesNode, DivideNode,
]
