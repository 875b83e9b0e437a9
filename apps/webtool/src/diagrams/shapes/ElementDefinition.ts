import { type BaseEdgeModel, type BaseNodeModel, h, type RectNode } from '@logicflow/core'

/** A kind of node or edge, under the name by which drawings store it. */
export interface ElementDefinition {
  type: string
  view: DrawingClass
  model: DataClass
}

/* oxlint-disable typescript/no-explicit-any -- the kit's own classes differ in what they take */
export type DrawingClass = new (...args: any[]) => object
export type DataClass = new (...args: any[]) => BaseNodeModel | BaseEdgeModel
export type NodeDataClass = new (...args: any[]) => BaseNodeModel
export type EdgeDataClass = new (...args: any[]) => BaseEdgeModel
/* oxlint-enable typescript/no-explicit-any */

/** A piece of a drawing. */
export type Piece = ReturnType<RectNode['getShape']>

/** The kit's own way to make one, for the elements of SVG. */
export const draw = h as unknown as (element: string, attributes: Record<string, unknown>, children?: Piece | Piece[]) => Piece
