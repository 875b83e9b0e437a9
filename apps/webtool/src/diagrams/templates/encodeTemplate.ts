/*
 * Prepares a drawing for storage as a template. One step moves it to a fixed margin; the other
 * gives it new ids and turns its parts into records with relative coordinates and JSON texts.
 * Neither step calls the other, and both build new objects and leave the given graph as it was.
 */
import type { DiagramEdge, DiagramNode, GraphData, Point } from '../graphData'
import { type StoredPoint, writePoint } from './coordinateTexts'

/** A drawing as the template services keep it. */
export interface DiagramTemplateRecord {
  /** A UUID; also the name of the cover picture. */
  resourceName: string
  coverPath: string
  nodes: EncodedNode[]
  edges: EncodedEdge[]
}

interface EncodedElement {
  id: string
  type: string
  /** JSON texts. */
  properties: string
  text?: string
  zIndex?: number
}

interface EncodedNode extends EncodedElement, StoredPoint {}

interface EncodedEdge extends EncodedElement {
  sourceNodeId: string
  targetNodeId: string
  startPoint: string
  endPoint: string
  /**
   * Unlike the two ends, the points are kept as a list and not as a JSON text.
   */
  pointsList?: StoredPoint[]
}

interface Reference extends Point {
  isNode: boolean
}

/** The drawing at a fixed margin from the top left, where a drop onto an empty canvas shows it. */
export function normalise({ nodes, edges }: GraphData): GraphData {
  // Nodes come before edge points, which decides ties in first. There must be at least one entry,
  // because reduce throws on an empty list.
  const references = [
    ...nodes.map(({ x, y }): Reference => ({ x, y, isNode: true })),
    ...edges.flatMap(({ pointsList = [] }) => pointsList.map(({ x, y }): Reference => ({ x, y, isNode: false }))),
  ]
  const left = first(references, 'x')
  const top = first(references, 'y')
  // A left-most node at x 300 gives a shift of 253 and lands at 47; edge points then shift by 255.
  // If an edge point is left-most at 300, nodes shift by 283 and edges by 282, so that point lands
  // at 18.
  const shift = { x: left.x - margin(left), y: top.y - margin(top) }
  const edgeShift = { x: shift.x + edgeExtra(left), y: shift.y + edgeExtra(top) }
  return {
    nodes: nodes.map((node) => ({ ...node, ...back(node, shift), ...(node.text && { text: back(node.text, shift) }) })),
    edges: edges.map((edge) => ({
      ...edge,
      startPoint: back(edge.startPoint, edgeShift),
      endPoint: back(edge.endPoint, edgeShift),
      ...(edge.pointsList && { pointsList: edge.pointsList.map((point) => back(point, edgeShift)) }),
      ...(edge.text && { text: back(edge.text, edgeShift) }),
    })),
  }
}

/** The first of those that lie farthest to the left, or to the top. */
function first(references: Reference[], axis: 'x' | 'y'): Reference {
  // The strict comparison keeps the earlier one of two equals, so a node wins over an edge point
  // at the same place.
  return references.reduce((least, reference) => (reference[axis] < least[axis] ? reference : least))
}

const margin = ({ isNode }: Reference) => (isNode ? 47 : 17)
const edgeExtra = ({ isNode }: Reference) => (isNode ? 2 : -1)

function back<Moved extends Point>(point: Moved, shift: Point): Moved {
  return { ...point, x: point.x - shift.x, y: point.y - shift.y }
}

export function encodeTemplate({ nodes, edges }: GraphData): Pick<DiagramTemplateRecord, 'nodes' | 'edges'> {
  // Made before anything is encoded, since edges and children refer to nodes by id and must get
  // the same new ones.
  const newIds = new Map(nodes.map(({ id }) => [id, crypto.randomUUID()]))
  return {
    nodes: nodes.map((node) => ({
      ...encodeShared(withChildren(node, newIds)),
      ...writePoint({ x: node.x, y: node.y }),
      id: newIds.get(node.id)!,
    })),
    edges: edges.map((edge) => ({
      ...encodeShared(edge),
      id: crypto.randomUUID(),
      sourceNodeId: newIds.get(edge.sourceNodeId) ?? edge.sourceNodeId,
      targetNodeId: newIds.get(edge.targetNodeId) ?? edge.targetNodeId,
      startPoint: JSON.stringify(writePoint(edge.startPoint)),
      endPoint: JSON.stringify(writePoint(edge.endPoint)),
      ...(edge.pointsList && { pointsList: edge.pointsList.map(({ x, y }) => writePoint({ x, y })) }),
    })),
  }
}

/** The service keeps no children; only the properties are sure to come back whole. */
function withChildren(node: DiagramNode, newIds: Map<string, string>): DiagramNode {
  if (!node.children) return node
  // Children take their nodes' new ids; an id that belongs to no node of the drawing is dropped.
  return { ...node, properties: { ...node.properties, children: node.children.flatMap((id) => newIds.get(id) ?? []) } }
}

function encodeShared({ type, properties, text, zIndex }: DiagramNode | DiagramEdge) {
  // A label's position is written relative to the drop point too, so it moves along with its
  // element.
  return { type, properties: JSON.stringify(properties), zIndex, ...(text && { text: JSON.stringify(writePoint(text)) }) }
}
