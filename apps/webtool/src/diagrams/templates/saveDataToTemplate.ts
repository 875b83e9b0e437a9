import { type DiagramEdge, type DiagramNode, type GraphData, type Label, type Point, readProperties } from '../graphData'
import { readPoint, type StoredPoint } from './coordinateTexts'

type Stored = Record<string, unknown>

/** The service adds columns of its own to every node and edge, and old templates know names of anchors that are gone. */
const kept = ['type', 'zIndex', 'rotate']

/** Reads a template as it lies at a place of the canvas, with new ids. One field that can't be read refuses the whole. */
export function saveDataToTemplate(templateData: string, offsetX = 0, offsetY = 0): GraphData {
  const { nodes, edges } = JSON.parse(templateData) as { nodes: Stored[]; edges: Stored[] }
  const offset = { x: offsetX, y: offsetY }
  const newIds = new Map(nodes.map(({ id }) => [id, crypto.randomUUID()]))
  return {
    nodes: nodes.map((node) => ({
      ...readPoint({ x: node.x, y: node.y }, offset),
      ...readShared(node, offset),
      ...readChildren(node, newIds),
      id: newIds.get(node.id)!,
    }) as unknown as DiagramNode),
    // Of an edge whose nodes have got other ids than it knows, nobody can tell what it joined.
    edges: edges.filter((edge) => newIds.has(edge.sourceNodeId) && newIds.has(edge.targetNodeId)).map((edge) => ({
      ...readEnds(edge, offset),
      ...readShared(edge, offset),
      id: crypto.randomUUID(),
      sourceNodeId: newIds.get(edge.sourceNodeId)!,
      targetNodeId: newIds.get(edge.targetNodeId)!,
    }) as unknown as DiagramEdge),
  }
}

/** A field is a JSON text, or a record as older templates hold it. */
function readField(field: unknown): object {
  return typeof field === 'string' ? JSON.parse(field) as object : field as object
}

function readShared(element: Stored, offset: Point) {
  const { properties, text } = element
  return {
    ...Object.fromEntries(Object.entries(element).filter(([name]) => kept.includes(name))),
    properties: readProperties(readField(properties ?? {})),
    ...(text ? { text: readPoint(readField(text) as Label, offset) } : undefined),
  }
}

/** A group's children travel in its properties. */
function readChildren({ properties }: Stored, newIds: Map<unknown, string>) {
  const { children } = readField(properties ?? {}) as { children?: unknown }
  return Array.isArray(children) ? { children: children.flatMap((id) => newIds.get(id) ?? []) } : undefined
}

/** Older edges know plain numbers of the drawing that they were saved from. The canvas finds their way anew. */
function readEnds({ startPoint, endPoint, pointsList }: Stored, offset: Point) {
  if (typeof startPoint === 'object') return undefined
  const read = ({ x, y }: Partial<StoredPoint>) => readPoint({ x, y }, offset)
  return {
    ...(startPoint ? { startPoint: read(readField(startPoint)) } : undefined),
    ...(endPoint ? { endPoint: read(readField(endPoint)) } : undefined),
    ...(pointsList ? { pointsList: (pointsList as object[]).map(read) } : undefined),
  }
}
