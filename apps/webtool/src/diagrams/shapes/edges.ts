import { type BaseEdgeModel, type BaseNodeModel, BezierEdge, BezierEdgeModel, computed, type GraphModel, LineEdge, LineEdgeModel, type LogicFlow, PolylineEdge, PolylineEdgeModel } from '@logicflow/core'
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

interface EdgeProps<Model extends BaseEdgeModel> { model: Model; graphModel: GraphModel }

const anchorsOfGraphs = new WeakMap<GraphModel, { get: () => Point[] }>()

/** All places where edges may begin, worked out once for all edges. */
function allAnchors(graph: GraphModel): Point[] {
  let anchors = anchorsOfGraphs.get(graph)
  if (!anchors) anchorsOfGraphs.set(graph, anchors = computed(() => graph.nodes.flatMap((node) => node.anchors)))
  return anchors.get()
}

function hasSamePoints(before: Point[], now: Point[]): boolean {
  return before.length === now.length && before.every(({ x, y }, index) => x === now[index]!.x && y === now[index]!.y)
}

function edgeView<Model extends BaseEdgeModel>(Base: DrawingClass) {
  return class extends (Base as new (...args: unknown[]) => { props: EdgeProps<Model> }) {
    /** The anchors at its ends, and those that it passes. Only when these change is the edge drawn anew. */
    readonly passedAnchors = computed(() => {
      const { model, graphModel } = this.props
      const path = model instanceof PolylineEdgeModel ? model.pointsList : [model.startPoint, model.endPoint]
      const [xs, ys] = [path.map(({ x }) => x), path.map(({ y }) => y)]
      const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
      return allAnchors(graphModel).filter(({ x, y }) =>
        x > left - anchorReach && x < right + anchorReach && y > top - anchorReach && y < bottom + anchorReach)
    }, { equals: hasSamePoints })

    /** Without arrowheads, which the kit would work out anew with every movement. */
    getArrow(): null {
      return null
    }
  }
}

/** How far a press at an anchor counts, where it begins another edge although this one lies on top. */
const anchorReach = 14

/** Short edges must be pressed somewhere, too. */
function reachBeside({ startPoint, endPoint }: BaseEdgeModel): number {
  return Math.min(anchorReach, Math.hypot(endPoint.x - startPoint.x, endPoint.y - startPoint.y) / 3)
}

const pressArea = { fill: 'none', stroke: 'transparent', strokeWidth: 10 }

/** Where a press takes hold of a straight piece of an edge: all along but near anchors, its own and those that it passes. */
function straightPressArea(start: Point, end: Point, anchors: Point[], reach: number): Piece {
  const length = Math.hypot(end.x - start.x, end.y - start.y) || 1
  const [dx, dy] = [(end.x - start.x) / length, (end.y - start.y) / length]
  const gaps = anchors.flatMap(({ x, y }) => {
    const along = (x - start.x) * dx + (y - start.y) * dy
    const half = Math.sqrt(reach ** 2 - ((x - start.x) * dy - (y - start.y) * dx) ** 2)
    return along + half > 0 && along - half < length ? [{ from: along - half, to: along + half }] : []
  }).sort((one, other) => one.from - other.from)

  let d = ''
  let reached = 0
  for (const { from, to } of [...gaps, { from: length, to: length }]) {
    if (from > reached) d += `M${start.x + dx * reached} ${start.y + dy * reached}L${start.x + dx * from} ${start.y + dy * from}`
    reached = Math.max(reached, to)
  }
  return draw('path', { ...pressArea, d })
}

class PolylineView extends edgeView<PolylineEdgeModel>(PolylineEdge) {
  getAppendShape({ start, end }: { start: Point; end: Point }): Piece {
    return straightPressArea(start, end, this.passedAnchors.get(), reachBeside(this.props.model))
  }
}

class LineView extends edgeView<LineEdgeModel>(LineEdge) {
  getAppendWidth(): Piece {
    const { model } = this.props
    return straightPressArea(model.startPoint, model.endPoint, this.passedAnchors.get(), reachBeside(model))
  }
}

class BezierView extends edgeView<BezierEdgeModel>(BezierEdge) {
  getAppendWidth(): Piece {
    const { model } = this.props
    const { path: d, startPoint, endPoint } = model
    const length = Math.hypot(endPoint.x - startPoint.x, endPoint.y - startPoint.y)
    const reach = reachBeside(model)
    return draw('path', { ...pressArea, d, strokeDasharray: `${length - 2 * reach} ${10 * length}`, strokeDashoffset: -reach })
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
