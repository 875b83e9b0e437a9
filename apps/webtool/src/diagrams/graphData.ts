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
    if (!Array.isArray(nodes) || !Array.isArray(edges)) return undefined
    const read = <Element extends DiagramElement>(element: Element) => ({ ...element, properties: readProperties(element.properties) })
    return { nodes: nodes.map(read), edges: edges.map(read) }
  } catch {
    return undefined
  }
}

/** The canvas would spread these over the attributes of an element, letter by letter if need be. */
const stylesOfTheKit = ['style', 'textStyle']
const sizes = ['width', 'height', 'rx', 'ry']

/**
 * The properties of a stored element. A stranger may have written it, and the canvas makes attributes and markup of
 * records: only plain values pass, and the size that the handles give.
 */
export function readProperties(stored: unknown): Record<string, unknown> {
  const entries = Object.entries(stored ?? {}) as [string, unknown][]
  return Object.fromEntries(entries.flatMap(([name, value]) => {
    if (name === 'nodeSize') return [[name, readSize(value)]]
    return ['string', 'number', 'boolean'].includes(typeof value) && !stylesOfTheKit.includes(name) ? [[name, value]] : []
  }))
}

function readSize(stored: unknown): Record<string, unknown> {
  return Object.fromEntries(Object.entries(stored ?? {}).filter(([name, value]) => sizes.includes(name) && Number.isFinite(value)))
}
