import type { LogicFlow } from '@logicflow/core'
import type { Point } from '../graphData'

/** Gives the data of a new node a label beside its centre; one that comes with a place of its own stays there. */
export function placeLabel(data: LogicFlow.NodeConfig, away: Point): void {
  const { x, y, text } = data
  if (typeof text !== 'object') data.text = { value: text ?? '', x: x + away.x, y: y + away.y }
}
