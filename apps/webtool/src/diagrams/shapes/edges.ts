import { type BaseNodeModel, BezierEdge, BezierEdgeModel, LineEdge, LineEdgeModel, type LogicFlow, PolylineEdge, PolylineEdgeModel } from '@logicflow/core'
import type { Point } from '../graphData'
import { draw, type DrawingClass, type EdgeDataClass, type ElementDefinition, type Piece } from './ElementDefinition'
import { getShapeStyleFuction, getTextStyleFunction } from './elementStyles'

function withOwnStyle<Base extends EdgeDataClass>(Base: Base) {
  return class extends Base {
    override initEdgeData(data: LogicFlow.EdgeConfig): void {
      const [source, target] = [data.sourceNodeId, data.targetNodeId].map((id) => this.graphModel.getNodeModelById(id))
      super.initEdgeData(attach(data, source, target))
    }

    override getEdgeStyle(): LogicFlow.EdgeTheme {
      return { ...getShapeStyleFuction(super.getEdgeStyle(), this.properties), fill: 'none' }
    }

    override getTextStyle() {
      return getTextStyleFunction(super.getTextStyle(), this.properties)
    }
  }
}

/**
 * Templates tell where an edge ends, not at which anchor, and keep their edges up to 2 pixels beside the nodes.
 * Such an edge is brought to its anchors as a whole.
 */
function attach(edge: LogicFlow.EdgeConfig, source: BaseNodeModel | undefined, target: BaseNodeModel | undefined): LogicFlow.EdgeConfig {
  const { startPoint, endPoint, pointsList } = edge
  const start = anchorNear(source, startPoint)
  const end = anchorNear(target, endPoint)
  if (!startPoint || !endPoint || !start || !end) return edge
  const [dx, dy] = [start.x - startPoint.x, start.y - startPoint.y]
  const isWhole = end.x - endPoint.x === dx && end.y - endPoint.y === dy
  const shift = (point: Point) => (isWhole ? { ...point, x: point.x + dx, y: point.y + dy } : point)
  return {
    ...edge,
    sourceAnchorId: edge.sourceAnchorId ?? start.id,
    targetAnchorId: edge.targetAnchorId ?? end.id,
    startPoint: shift(startPoint),
    endPoint: shift(endPoint),
    ...(pointsList && { pointsList: pointsList.map(shift) }),
  }
}

function anchorNear(node: BaseNodeModel | undefined, point: Point | undefined) {
  return point && node?.anchors.find(({ x, y }) => Math.abs(x - point.x) <= 2 && Math.abs(y - point.y) <= 2)
}

/** Edges end without arrowheads, which the kit would work out anew with every movement. */
function withoutArrows<Model>(Base: DrawingClass) {
  return class extends (Base as new (...args: unknown[]) => { props: { model: Model } }) {
    getArrow(): null {
      return null
    }
  }
}

/** How far a press at an anchor counts, where it begins another edge although this one lies on top. */
const anchorReach = 14

/** Where a press takes hold of an edge, or of a piece of it: all along the path but at the edge's own ends. */
function pressArea(d: string, start: Point, end: Point, { isFirst = true, isLast = true } = {}): Piece {
  const length = Math.hypot(end.x - start.x, end.y - start.y)
  // Short ones must be pressed somewhere, too.
  const spare = Math.min(anchorReach, length / 3)
  const [before, after] = [isFirst ? spare : 0, isLast ? spare : 0]
  return draw('path', { d, fill: 'none', stroke: 'transparent', strokeWidth: 10, strokeDasharray: `0 ${before} ${length - before - after} ${10 * length}` })
}

const straight = (start: Point, end: Point) => `M${start.x} ${start.y}L${end.x} ${end.y}`

class PolylineView extends withoutArrows<PolylineEdgeModel>(PolylineEdge) {
  getAppendShape({ start, end, startIndex, endIndex }: { start: Point; end: Point; startIndex: number; endIndex: number }): Piece {
    const isLast = endIndex === this.props.model.pointsList.length - 1
    return pressArea(straight(start, end), start, end, { isFirst: startIndex === 0, isLast })
  }
}

class LineView extends withoutArrows<LineEdgeModel>(LineEdge) {
  getAppendWidth(): Piece {
    const { startPoint, endPoint } = this.props.model
    return pressArea(straight(startPoint, endPoint), startPoint, endPoint)
  }
}

class BezierView extends withoutArrows<BezierEdgeModel>(BezierEdge) {
  getAppendWidth(): Piece {
    const { path, startPoint, endPoint } = this.props.model
    return pressArea(path, startPoint, endPoint)
  }
}

type Drag = Parameters<PolylineEdgeModel['dragAppend']>

class PolylineModel extends withOwnStyle(PolylineEdgeModel) {
  /** Its ends stay at their anchors; the kit would let them slip off, or onto another anchor of the part. */
  override dragAppend(piece: Drag[0], by: Drag[1]) {
    const { pointsList } = this
    let { startIndex, endIndex } = piece
    if (startIndex === 0) {
      pointsList.unshift({ ...pointsList[0]! })
      startIndex++
      endIndex++
    }
    if (endIndex === pointsList.length - 1) pointsList.push({ ...pointsList[endIndex]! })
    return this.dragAppendSimple({ ...piece, startIndex, endIndex }, by)
  }
}

export const Ployline: ElementDefinition = { type: 'pro-polyline', view: PolylineView, model: PolylineModel }
export const Line: ElementDefinition = { type: 'pro-line', view: LineView, model: withOwnStyle(LineEdgeModel) }
export const Bezier: ElementDefinition = { type: 'pro-bezier', view: BezierView, model: withOwnStyle(BezierEdgeModel) }

export const edges = [Ployline, Line, Bezier]
