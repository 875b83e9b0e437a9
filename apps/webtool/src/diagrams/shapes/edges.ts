import { type BaseNodeModel, BezierEdge, BezierEdgeModel, LineEdge, LineEdgeModel, type LogicFlow, PolylineEdge, PolylineEdgeModel } from '@logicflow/core'
import type { Point } from '../graphData'
import type { DrawingClass, EdgeDataClass, ElementDefinition } from './ElementDefinition'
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
function withoutArrows<Base extends DrawingClass>(Base: Base) {
  return class extends Base {
    getArrow(): null {
      return null
    }
  }
}

export const Ployline: ElementDefinition = { type: 'pro-polyline', view: withoutArrows(PolylineEdge), model: withOwnStyle(PolylineEdgeModel) }
export const Line: ElementDefinition = { type: 'pro-line', view: withoutArrows(LineEdge), model: withOwnStyle(LineEdgeModel) }
export const Bezier: ElementDefinition = { type: 'pro-bezier', view: withoutArrows(BezierEdge), model: withOwnStyle(BezierEdgeModel) }

export const edges = [Ployline, Line, Bezier]
