/*
 * Checks how a drawing becomes a stored template and comes back from it. normalise shifts the
 * drawing towards its corner, encodeTemplate writes node coordinates as formulas over xOffer and
 * yOffer, and saveDataToTemplate works these out for a given offset and hands out new ids. The
 * other tests cover where the next template goes, the shift of formula drawings and the merging of
 * a fresh template with the served list.
 */
import { expect, it } from 'vitest'
import { moveToCorner } from '../chemistry/moveToCorner'
import { type GraphData, readGraphData } from '../graphData'
import { countOffset, type PlacedNode } from './countOffset'
import { encodeTemplate, normalise } from './encodeTemplate'
import { saveDataToTemplate } from './saveDataToTemplate'
import { addToSaved, toTemplateItem } from './TemplateLibrary'

/**
 * Two tests read this object. The second still counts on the cell at 300, 200 after the first has
 * normalised it, so normalise must leave its input unchanged. The bulb's label reads like a
 * coordinate formula but has to come back word for word.
 */
const circuit: GraphData = {
  nodes: [
    { id: 'cell', type: 'PowerSupply', x: 300, y: 200, properties: {}, zIndex: 1 },
    { id: 'bulb', type: 'DengPao', x: 500, y: 200, properties: { fontColor: 'red' }, zIndex: 2, text: { x: 500, y: 230, value: 'xOffer + 1' } },
  ],
  edges: [{
    id: 'wire',
    type: 'pro-polyline',
    sourceNodeId: 'cell',
    targetNodeId: 'bulb',
    startPoint: { x: 332, y: 200 },
    endPoint: { x: 468, y: 200 },
    pointsList: [{ x: 332, y: 200 }, { x: 468, y: 200 }],
    properties: {},
    zIndex: 3,
  }],
}

/** What a service makes of a record: every row comes back with all columns. */
const asServed = ({ nodes, edges }: ReturnType<typeof encodeTemplate>) => JSON.stringify({
  nodes: nodes.map((node) => ({ startPoint: null, pointsList: null, sourceNodeId: null, resourceId: 7, name: null, zindex: 0, ...node })),
  edges: edges.map((edge) => ({ x: null, y: null, resourceName: 'a', hierarchy: 0, ...edge })),
})

it('brings a saved drawing back beside another one, joined as it was', () => {
  const stored = encodeTemplate(normalise(circuit))
  expect(stored.nodes.map(({ x, y }) => [x, y])).toEqual([['xOffer + 47', 'yOffer + 47'], ['xOffer + 247', 'yOffer + 47']])

  const [first, second] = [saveDataToTemplate(asServed(stored)), saveDataToTemplate(asServed(stored), -100, 50)]
  expect(first.nodes).toMatchObject([{ x: 47, y: 47 }, { x: 247, y: 47, text: { x: 247, y: 77, value: 'xOffer + 1' }, properties: { fontColor: 'red' } }])
  expect(first.nodes[0]).not.toHaveProperty('text')
  // The exact keys show that the columns added by the service, such as resourceId, name and the
  // lower-case zindex, do not reach the drawing.
  expect(Object.keys(first.nodes[0]!).sort()).toEqual(['id', 'properties', 'type', 'x', 'y', 'zIndex'])
  // With the offset -100, 50 the cell goes from 47, 47 to -53, 97. Counted from the original
  // drawing, the cell has moved left by 353 and the wire's start by 355, from 332 to -23.
  expect(second).toMatchObject({ nodes: [{ x: -53, y: 97 }, { x: 147, y: 97 }], edges: [{ startPoint: { x: -23, y: 95 } }] })

  const [wire] = second.edges
  expect([wire!.sourceNodeId, wire!.targetNodeId]).toEqual(second.nodes.map(({ id }) => id))
  expect(second.nodes[0]!.id).not.toBe(first.nodes[0]!.id)
})

it('keeps the margin of a wire that lies farthest out', () => {
  const [wire] = circuit.edges
  const pointsList = [{ x: 332, y: 200 }, { x: 340, y: 100 }, { x: 250, y: 100 }, { x: 468, y: 200 }]
  const { nodes, edges } = normalise({ ...circuit, edges: [{ ...wire!, pointsList }] })
  // The point at 250, 100 lies farther left and up than the nodes and decides the shift: 250 - 232
  // = 18, while the cell goes from 300 to 67, a shift of 233.
  expect(edges[0]!.pointsList![2]).toEqual({ x: 18, y: 18 })
  expect(nodes[0]).toMatchObject({ x: 67, y: 117 })
})

// The offset 10 counts only where the text names xOffer: -3 + 10 = 7 and 15 + 10 = 25, while 0 and
// '12.5' stay as they are. The last two hold no number and must throw.
it.each([
  ['negative', 'xOffer + -3', 7],
  ['with exponent', 'xOffer + 1.5e1', 25],
  ['zero as a number', 0, 0],
  ['a plain text', '12.5', 12.5],
  ['code', 'xOffer + alert(1)', undefined],
  ['missing', null, undefined],
])('reads a coordinate that is %s', (_name, x, expected) => {
  const read = () => saveDataToTemplate(JSON.stringify({ nodes: [{ id: 'a', type: 'Switch', x, y: 0, properties: '{}' }], edges: [] }), 10, 20).nodes[0]!.x
  if (expected === undefined) expect(read).toThrow()
  else expect(read()).toBe(expected)
})

it('places a template to the right of the drawing', () => {
  const alone: PlacedNode = { x: 300, y: 200, width: 64, height: 64, isRect: true, hasEdges: false, joined: [] }
  const joined: PlacedNode = { ...alone, x: 400, hasEdges: true, joined: [{ x: 300, y: 200 }, { x: 100, y: 90 }] }
  expect(countOffset([alone])).toEqual({ currentNodex: 340, currentNodey: 160 })
  // Both nodes lie at y 200, so the step up from 160 to 45 comes from the joined point at y 90.
  expect(countOffset([alone, joined])).toEqual({ currentNodex: 430, currentNodey: 45 })
})

it('keeps a group together', () => {
  const nodes = [{ id: 'group', type: 'my-group', x: 50, y: 50, properties: {}, children: ['letter'] }, { id: 'letter', type: 'yuansu', x: 50, y: 50, properties: {} }]
  const { nodes: [group, letter] } = saveDataToTemplate(asServed(encodeTemplate({ nodes, edges: [] })))
  // The children are listed by id, so they must follow the new ids just as the ends of an edge do.
  expect(group).toMatchObject({ children: [letter!.id], properties: {} })
})

it('takes over all plain properties and the size, and nothing that could become markup', () => {
  const kept = { backgroundColor: 'red', borderWidth: 0, text1: 'SO', isLarge: true, nodeSize: { width: 120, height: 56.5 } }
  // Of nodeSize only the width and height stay. textStyle goes although its value is a plain
  // string, as do the style object, the list and null, while 0 and true are kept.
  const stored = { ...kept, nodeSize: { ...kept.nodeSize, rx: '1"/><image>', x: 7 }, style: { innerHTML: '' }, textStyle: 'a', list: ['a'], empty: null }
  const node = { id: 'a', type: 'LineArrowRight', x: 0, y: 0, properties: stored }
  const { nodes } = encodeTemplate({ nodes: [node], edges: [] })
  expect(saveDataToTemplate(JSON.stringify({ nodes, edges: [] })).nodes[0]!.properties).toEqual(kept)
  expect(readGraphData(JSON.stringify({ nodes: [node], edges: [] }))).toEqual({ nodes: [{ ...node, properties: kept }], edges: [] })
})

it('joins the nodes of an older template anew, and leaves out edges without them', () => {
  const [a, b] = ['a', 'b'].map((id) => ({ id, type: 'pro-circle', x: 'xOffer + 40', y: 0, properties: '{}' }))
  const edge = { id: 'edge', type: 'pro-line', sourceNodeId: 'a', targetNodeId: 'b', startPoint: { x: 300, y: 7 }, endPoint: { x: 400, y: 7 }, properties: {} }
  // The old edge's points are plain numbers, not formulas, and are dropped: what remains is which
  // nodes it joins, under their new ids. The second edge names a node that is not there and
  // vanishes without an error.
  const read = saveDataToTemplate(JSON.stringify({ nodes: [a, b], edges: [edge, { ...edge, targetNodeId: 'gone' }] }), 100, 0)
  expect(read.edges).toEqual([{ id: expect.any(String), type: 'pro-line', sourceNodeId: read.nodes[0]!.id, targetNodeId: read.nodes[1]!.id, properties: {} }])
})

// Places are centres, and the expected shift is the least left edge and the least top edge, each
// less 12. For the formulas alone that is 60 - 6 - 12 = 42 and 28 - 14 - 12 = 2. The two sides may
// come from different nodes: with the sign further on, the formula gives 100 - 10 - 12 = 78 and
// the sign 40 - 32 - 12 = -4.
it.each([
  ['formulas alone', [[100, 28, 20, false], [60, 90, 12, false]], [42, 2]],
  ['a sign that begins within the first formula', [[100, 28, 20, false], [110, 40, 64, true]], [66, -4]],
  ['a sign further on', [[100, 28, 20, false], [300, 40, 64, true]], [78, -4]],
] as const)('finds the corner of %s', (_case, places, corner) => {
  const placed = places.map(([x, y, width, isRect]): PlacedNode => ({ x, y, width, height: isRect ? 64 : 28, isRect, hasEdges: false, joined: [] }))
  const nodes = placed.map(({ x, y }, index) => ({ id: String(index), type: '', x, y, properties: {}, text: { x, y: y + 30, value: 'a' } }))
  const [first] = moveToCorner({ nodes, edges: [] }, placed).nodes
  expect([nodes[0]!.x - first!.x, nodes[0]!.y - first!.y]).toEqual(corner)
  expect(first!.text).toEqual({ x: first!.x, y: first!.y + 30, value: 'a' })
})

it('keeps a template that was saved while an older list was on its way', () => {
  const [first, second, saved] = [1, 2, '3'].map((resourceId) => toTemplateItem({ resourceId, name: '', coverPath: '', nodes: [], edges: [] }))
  expect(addToSaved([saved!], [second!, first!])).toEqual([saved, second, first])
  // The ids '3' and 3 mean one template: it appears once, and the list's entry takes the place of
  // the saved one.
  expect(addToSaved([saved!], [{ ...saved!, resourceId: 3 }, first!])).toMatchObject([{ resourceId: 3 }, { resourceId: 1 }])
})
