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
      ...readShared(node, offset),
      id: newIds.get(node.id)!,
    }) as unknown as DiagramNode),
    edges: edges.map((edge) => ({
      ...without(edge, edgeLeftovers),
      ...readEnds(edge, offset),
      ...readShared(edge, offset),
      id: crypto.randomUUID(),
      sourceNodeId: newIds.get(edge.sourceNodeId) ?? edge.sourceNodeId,
      targetNodeId: newIds.get(edge.targetNodeId) ?? edge.targetNodeId,
    }) as unknown as DiagramEdge),
  }
}

function readShared({ properties, text }: Stored, offset: Point) {
  return {
    properties: JSON.parse(String(properties ?? '{}')) as Record<string, unknown>,
    ...(text ? { text: readPoint(JSON.parse(String(text)) as Label, offset) } : undefined),
  }
}

function readEnds({ startPoint, endPoint, pointsList }: Stored, offset: Point) {
  const read = (point: object) => without(readPoint(point, offset), ['id'])
  return {
    ...(startPoint ? { startPoint: read(JSON.parse(String(startPoint)) as object) } : undefined),
    ...(endPoint ? { endPoint: read(JSON.parse(String(endPoint)) as object) } : undefined),
    ...(pointsList ? { pointsList: (pointsList as object[]).map(read) } : undefined),
  }
}

function without(record: object, names: string[]): Stored {
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)))
}
