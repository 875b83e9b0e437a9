/*
 * Measures the longest gap between frames while parts of a large diagram are dragged in a real
 * browser. `benchDiagram` puts the drawing into session storage, opens the page and drags one
 * part, then half of them, then all. The order matters, as each drag starts from where the one
 * before left the parts. `largeEquations` and `largeCircuit` build drawings on the same grid of 20
 * columns and 10 rows.
 */
import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

const columns = 20
const places = Array.from({ length: 200 }, (_, index) => ({ x: 60 + (index % columns) * 75, y: 60 + Math.floor(index / columns) * 90 }))

/** How smooth a drawing of 200 parts can be dragged; `address` has a search "?filename=large". */
export async function benchDiagram(page: Page, address: string, drawing: object): Promise<Smoothness[]> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.addInitScript((graph) => sessionStorage.setItem('large', graph), JSON.stringify(drawing))
  await page.goto(address)
  await page.locator('.lf-node').last().waitFor()
  const { x, y } = (await page.locator('.lf-canvas-overlay').boundingBox())!
  // Index 105 is column 5 of row 5, at x = 60 + 5 * 75 = 435 and y = 60 + 5 * 90 = 510.
  const part = places[105]!
  const drag = async (from: { x: number; y: number }, to: { x: number; y: number }) => {
    await page.mouse.move(x + from.x, y + from.y)
    await page.mouse.down()
    await page.mouse.move(x + to.x, y + to.y, { steps: 60 })
    await page.mouse.up()
  }
  const measure = async (name: string, ...way: Parameters<typeof drag>) => {
    await page.evaluate(watchFrames)
    await drag(...way)
    return { name, longestGap: await page.evaluate(longestGap) }
  }
  const one = await measure('drag a part', part, { x: part.x + 200, y: part.y + 90 })
  const select = async (to: { x: number; y: number }) => {
    await page.getByRole('button', { name: '选择区域' }).click()
    await drag({ x: 5, y: 5 }, to)
  }
  // Columns 0 to 9 have their centres at x = 60 to 735 and column 10 at 810, so this takes 100
  // parts.
  await select({ x: 760, y: 940 })
  const half = await measure('drag half of them', places[0]!, { x: 90, y: 90 })
  await select({ x: 1580, y: 980 })
  // The drag before moved the first part from (60, 60) to (90, 90), so it has to be grasped there.
  return [one, half, await measure('drag all parts', { x: 90, y: 90 }, { x: 120, y: 120 })]
}

/** Three of four are formulas. */
export function largeEquations() {
  const types = ['H2OTextComp', 'CO2TextComp', 'Fe2O3TextComp', 'Equivalent1']
  return { nodes: places.map((place, index) => ({ ...place, id: `part${index}`, type: types[index % 4], properties: {} })), edges: [] }
}

/** With a wire from part to part. */
export function largeCircuit() {
  const nodes = places.map((place, index) => ({ ...place, id: `part${index}`, type: index % 2 ? 'dianzu' : 'DengPao', properties: {}, text: `R${index}` }))
  const edges = nodes.slice(1).flatMap(({ id, x, y }, index) => {
    // The left neighbour is at x - 75, so the wire runs from 32 right of its centre to 32 left of
    // this one's.
    const [startPoint, endPoint] = [{ x: x - 43, y }, { x: x - 32, y }]
    // `slice(1)` shifts the index: 19 stands for part19 to part20, which begins the next row, so
    // no wire joins them.
    if ((index + 1) % columns === 0) return []
    return [{ id: `wire${index}`, type: 'pro-polyline', sourceNodeId: `part${index}`, targetNodeId: id, startPoint, endPoint, pointsList: [startPoint, endPoint], properties: {} }]
  })
  return { nodes, edges }
}
