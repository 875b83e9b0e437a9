import type { DiagramEdge, DiagramNode, GraphData, Label, Point } from '../graphData'
import { readPoint } from './coordinateTexts'

type Stored = Record<string, unknown>

/** What the service adds to every node and edge, and what old names of anchors are left in them. */
const leftovers = ['resourceId', 'resourceName', 'coverPath', 'name', 'hierarchy', 'physicalType', 'zindex', 'text', 'sourceAnchorId', 'targetAnchorId']
const ends = ['startPoint', 'endPoint', 'pointsList']
const nodeLeftovers = [...leftovers, ...ends, 'sourceNodeId', 'targetNodeId']
const edgeLeftovers = [...leftovers, ...ends, 'x', 'y']

/** Reads a template as it lies at a place of the canvas, with new ids. One field that can't be read refuses the whole. */
export function saveDataToTemplate(templateData: string, offsetX = 0, offsetY = 0): GraphData {
  const { nodes, edges } = JSON.parse(templateData) as { nodes: Stored[]; edges: Stored[] }
  const offset = { x: offsetX, y: offsetY }
  const newIds = new Map(nodes.map(({ id }) => [id, crypto.randomUUID()]))
  return {
    nodes: nodes.map((node) => ({
      ...without(node, nodeLeftovers),
      ...readPoint({ x: node.x, y: node.y }, offset),
      ...readNodeProperties(readShared(node, offset), newIds),
      id: newIds.get(node.id)!,
    }) as unknown as DiagramNode),
    // Of an edge whose nodes have got other ids than it knows, nobody can tell what it joined.
    edges: edges.filter((edge) => newIds.has(edge.sourceNodeId) && newIds.has(edge.targetNodeId)).map((edge) => ({
      ...without(edge, edgeLeftovers),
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

function readShared({ properties, text }: Stored, offset: Point) {
  return {
    properties: readField(properties ?? {}) as Record<string, unknown>,
    ...(text ? { text: readPoint(readField(text) as Label, offset) } : undefined),
  }
}

/** A group's children travel in its properties. */
function readNodeProperties<Shared extends { properties: Record<string, unknown> }>(shared: Shared, newIds: Map<unknown, string>) {
  const { children, ...properties } = shared.properties
  if (!Array.isArray(children)) return shared
  return { ...shared, properties, children: children.flatMap((id) => newIds.get(id) ?? []) }
}

/** Older edges know plain numbers of the drawing that they were saved from. The canvas finds their way anew. */
function readEnds({ startPoint, endPoint, pointsList }: Stored, offset: Point) {
  if (typeof startPoint === 'object') return undefined
  const read = (point: object) => without(readPoint(point, offset), ['id'])
  return {
    ...(startPoint ? { startPoint: read(readField(startPoint)) } : undefined),
    ...(endPoint ? { endPoint: read(readField(endPoint)) } : undefined),
    ...(pointsList ? { pointsList: (pointsList as object[]).map(read) } : undefined),
  }
}

function without(record: object, names: string[]): Stored {
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)))
}
