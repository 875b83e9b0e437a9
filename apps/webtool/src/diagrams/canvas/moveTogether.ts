import { action, type BaseNodeModel, type LogicFlow } from '@logicflow/core'
import type { Point } from '../graphData'

/** Selected elements on their way to another place. */
interface Carried {
  by: Point
  pictures: SVGGElement[]
  /** Wires that lead from them to what stays. */
  wires: { node: BaseNodeModel; stretch: (by: Point) => void }[]
}

/**
 * While several elements are dragged, only their pictures move, and the wires to the others are drawn anew.
 * The elements themselves follow when they are let go; hundreds of them would lag behind the hand.
 */
export function moveTogether(kit: LogicFlow): void {
  const { container, graphModel } = kit
  const moveNodes = graphModel.moveNodes.bind(graphModel)
  const noteDrawing = graphModel.modelToHistoryData.bind(graphModel)
  let carried: Carried | undefined

  const stretchWires = action(({ by, wires }: Carried, step: Point) => {
    for (const { node, stretch } of wires) {
      // A wire finds its way around its parts, so they must lie where they are seen.
      const { x, y } = node
      Object.assign(node, { x: x + by.x, y: y + by.y })
      stretch(step)
      Object.assign(node, { x, y })
    }
  })

  const letGo = action(({ by, wires }: Carried) => {
    for (const { stretch } of wires) stretch({ x: -by.x, y: -by.y })
    moveNodes(graphModel.selectNodes.map(({ id }) => id), by.x, by.y)
  })

  function show({ by: { x, y }, pictures }: Carried): void {
    for (const picture of pictures) picture.style.transform = x || y ? `translate(${x}px, ${y}px)` : ''
    container.classList.toggle('is-carrying', Boolean(x || y))
  }

  graphModel.moveNodes = (ids, x, y, isFree) => {
    if (!carried) return moveNodes(ids, x, y, isFree)
    carried.by = { x: carried.by.x + x, y: carried.by.y + y }
    stretchWires(carried, { x, y })
    show(carried)
  }
  // Half a movement is nothing to go back to.
  graphModel.modelToHistoryData = () => (carried ? false : noteDrawing())

  kit.on('selection:dragstart', () => { carried = pickUp(kit) })
  kit.on('selection:drop', () => {
    if (!carried) return
    const dropped = carried
    carried = undefined
    show({ ...dropped, by: { x: 0, y: 0 } })
    letGo(dropped)
  })
}

function pickUp({ container, graphModel }: LogicFlow): Carried {
  const { selectNodes, edges, sortElements } = graphModel
  // What is in a group moves with it.
  const ids = new Set(selectNodes.flatMap((node) => [node.id, ...(node as { children?: Set<string> }).children ?? []]))
  const wires: Carried['wires'] = []
  const inner = edges.filter((edge) => {
    const [begins, ends] = [ids.has(edge.sourceNodeId), ids.has(edge.targetNodeId)]
    if (begins && !ends) wires.push({ node: edge.sourceNode, stretch: ({ x, y }) => edge.moveStartPoint(x, y) })
    if (ends && !begins) wires.push({ node: edge.targetNode, stretch: ({ x, y }) => edge.moveEndPoint(x, y) })
    return begins && ends
  })
  for (const { id } of inner) ids.add(id)
  // The pictures lie in the order of the elements.
  const base = container.querySelector<SVGGElement>('.lf-base')!
  const pictures = ids.size === sortElements.length
    ? [base]
    : [...base.children].filter((_, index) => ids.has(sortElements[index]!.id)) as SVGGElement[]
  return { by: { x: 0, y: 0 }, wires, pictures }
}
