import type { GraphData, Point } from '../graphData'
import type { PlacedNode } from '../templates/countOffset'

/** How far the outermost node's edge lies from the corner. */
const margin = 12
/** Half a sign: its drawing begins well within its box, so a formula beside it may count instead. */
const reach = 32

/** The drawing at a fixed margin from the top left. `placed` are its nodes in their order. */
export function moveToCorner({ nodes, edges }: GraphData, placed: PlacedNode[]): GraphData {
  const shift = { x: corner(placed, 'x', 'width'), y: corner(placed, 'y', 'height') }
  const back = <Moved extends Point>(point: Moved): Moved => ({ ...point, x: point.x - shift.x, y: point.y - shift.y })
  return {
    nodes: nodes.map((node) => ({ ...back(node), ...(node.text && { text: back(node.text) }) })),
    edges: edges.map((edge) => ({
      ...edge,
      startPoint: back(edge.startPoint),
      endPoint: back(edge.endPoint),
      ...(edge.pointsList && { pointsList: edge.pointsList.map(back) }),
      ...(edge.text && { text: back(edge.text) }),
    })),
  }
}

function corner(placed: PlacedNode[], axis: 'x' | 'y', size: 'width' | 'height'): number {
  const outermost = (nodes: PlacedNode[]) => nodes.reduce((least, node) => (node[axis] < least[axis] ? node : least))
  let reference = outermost(placed)
  const rects = placed.filter(({ isRect }) => isRect)
  if (rects.length) {
    const rect = outermost(rects)
    const isBeside = rect[axis] - reach <= reference[axis] - reference[size] / 2
    if (rect[axis] === reference[axis] || isBeside) reference = rect
  }
  return reference[axis] - (reference[size] / 2 + margin)
}
