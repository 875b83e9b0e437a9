/** What the canvas gives and takes, as start graphs and templates keep it. */
export interface GraphData {
  nodes: DiagramNode[]
  edges: DiagramEdge[]
}

export interface Point {
  x: number
  y: number
}

export interface Label extends Point {
  value: string
}

interface DiagramElement {
  id: string
  type: string
  properties: Record<string, unknown>
  /** The higher one lies on top. */
  zIndex?: number
  /** Absent while empty. */
  text?: Label
}

/** Its point is its centre, in pixels of the canvas. */
export interface DiagramNode extends DiagramElement, Point {
  /** Of a group: the ids of what moves with it. */
  children?: string[]
}

export interface DiagramEdge extends DiagramElement {
  sourceNodeId: string
  targetNodeId: string
  startPoint: Point
  endPoint: Point
  /** The bends of a polyline with its ends, or the ends and controls of a curve. */
  pointsList?: Point[]
}

/** Graph data out of a text; undefined for anything else. */
export function readGraphData(text: string | null): GraphData | undefined {
  try {
    const { nodes, edges } = JSON.parse(text ?? '') as Partial<GraphData>
    return Array.isArray(nodes) && Array.isArray(edges) ? { nodes, edges } : undefined
  } catch {
    return undefined
  }
}
