import { gridSize } from '../canvas/gridSize'
import type { GraphData, Point } from '../graphData'
import type { TemplateLibrary } from './TemplateLibrary'

/**
 * Templates begin at a margin that lies between the lines of the grid, while the hand moves parts along them. A part
 * that is moved later would leave its neighbours' line for good, so the drawing is moved onto the grid as a whole.
 */
export function readOntoGrid(read: TemplateLibrary['read'], template: string, { x, y }: Point): GraphData {
  const { nodes } = read(template, x, y)
  return read(template, x - restOfMost(nodes.map((node) => node.x)), y - restOfMost(nodes.map((node) => node.y)))
}

/** How far most nodes lie from the next line. */
function restOfMost(places: number[]): number {
  const counts = new Map<number, number>()
  for (const place of places) {
    const rest = Number((place - gridSize * Math.round(place / gridSize)).toFixed(3))
    counts.set(rest, (counts.get(rest) ?? 0) + 1)
  }
  return [...counts].reduce((most, entry) => (entry[1] > most[1] ? entry : most), [0, 0])[0]
}
