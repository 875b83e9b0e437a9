import type { Point } from '../graphData'

/** A node as it lies on the canvas, with the centres of the nodes that edges join to it. */
export interface PlacedNode extends Point {
  width: number
  height: number
  /** Of the kit's rectangles. */
  isRect: boolean
  hasEdges: boolean
  joined: Point[]
}

/** Where a template goes that is dropped beside a drawing: to the right of its right-most node. */
export function countOffset(nodes: PlacedNode[]): { currentNodex: number; currentNodey: number } {
  const right = nodes.reduce((most, node) => (node.x > most.x ? node : most))
  if (!right.hasEdges) return { currentNodex: right.x + 40, currentNodey: right.y - 40 }
  return {
    currentNodex: right.x + right.width / 2 - 2,
    currentNodey: Math.min(...right.joined.map(({ y }) => y)) - 45,
  }
}
