/*
 * Builds small graphs of two text nodes and the group that holds them, with fresh ids on each call
 * so that repeated pieces don't clash on one canvas.
 */
import type { GraphData } from '../graphData'

const text = (value: string, x: number, y: number) => ({ x, y, text: { x, y, value }, properties: {} })

/** An "x" with a "2" at its foot or at its head, in a group. */
function createScript(x: number, y: number, raise: number): GraphData {
  // The ids are made before the nodes because the group's `children` must name the same two texts.
  const [element, script] = [crypto.randomUUID(), crypto.randomUUID()]
  return {
    nodes: [
      { id: crypto.randomUUID(), type: 'my-group', x: x + 30, y: y + 30, properties: {}, children: [element, script] },
      { id: element, type: 'yuansu', ...text('x', x + 30, y + 30) },
      { id: script, type: 'pro-text', ...text('2', x + 40, y + raise) },
    ],
    edges: [],
  }
}

export const ShangXiaBiao = {
  xiaBiao: (x: number, y: number) => createScript(x, y, 40),
  // The smaller offset lies higher, since y grows downwards: for y = 100 the "2" stands at 125
  // here and at 140 in `xiaBiao`, with the "x" at 130.
  shangBiao: (x: number, y: number) => createScript(x, y, 25),
}
