import type { LogicFlow } from '@logicflow/core'
import type { Point } from '../graphData'
import { gridSize } from './gridSize'

type Axis = 'x' | 'y'

/**
 * Stored drawings lie between the lines of the grid, along which the hand moves parts. So what is moved comes level with
 * its neighbours when less than a step is missing, and their wires have no kink.
 */
export function comeLevel(kit: LogicFlow): void {
  const { graphModel } = kit
  const moveNodes = graphModel.moveNodes.bind(graphModel)

  graphModel.moveNodes = (ids, x, y, isContent) => {
    // What lies in a group goes as far as the group.
    if (isContent) return moveNodes(ids, x, y, isContent)
    const ways = waysToNeighbours(kit, ids)
    const level = (axis: Axis, by: number) => ways.map((way) => way[axis]).find((way) => Math.abs(way - by) < gridSize) ?? by
    moveNodes(ids, level('x', x), level('y', y))
  }
  kit.on('node:dnd-add', ({ data: { id } }) => graphModel.moveNodes([id], 0, 0))
}

const between = (from: Point, to: Point): Point => ({ x: to.x - from.x, y: to.y - from.y })

/** How far it is to the other ends of the wires or, for a part without any, to the part beside it. */
function waysToNeighbours({ graphModel }: LogicFlow, ids: string[]): Point[] {
  const moved = new Set(ids)
  const wires = graphModel.edges.filter(({ sourceNodeId, targetNodeId }) => moved.has(sourceNodeId) !== moved.has(targetNodeId))
  if (wires.length || ids.length > 1) {
    return wires.map(({ sourceNodeId, startPoint, endPoint }) => (moved.has(sourceNodeId) ? between(startPoint, endPoint) : between(endPoint, startPoint)))
  }
  const node = graphModel.getNodeModelById(ids[0]!)!
  const ways = graphModel.nodes.filter((other) => other !== node).map((other) => between(node, other))
  return ways.toSorted((one, other) => Math.hypot(one.x, one.y) - Math.hypot(other.x, other.y)).slice(0, 1)
}
