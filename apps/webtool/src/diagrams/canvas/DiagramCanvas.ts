import { logFailure } from '@teaching/failure-log'
import { type LogicFlow, reaction } from '@logicflow/core'
import type { GraphData } from '../graphData'
import type { PlacedNode } from '../templates/countOffset'
import { createKitCanvas, type LabelOverflow } from './createKitCanvas'
import { drawSnapshot } from './drawSnapshot'
import { noteHistory } from './kitHabits'

export interface CanvasState {
  undoAble: boolean
  redoAble: boolean
  hasSelection: boolean
  /** The next drag selects what lies in its rectangle. */
  isSelectingArea: boolean
}

interface CanvasSettings {
  registerCustomElement: (canvas: LogicFlow) => void
  labelOverflow: LabelOverflow
  startGraph?: GraphData
  /** Anything has been added, changed, removed or selected. */
  onChange: (state: CanvasState) => void
}

/** The drawing surface of a diagram page. Nobody else knows the kit below it, except the elements. */
export class DiagramCanvas {
  readonly #kit: LogicFlow
  readonly #onChange: CanvasSettings['onChange']
  /** What the start graph has and no element here can show. It stays with the drawing. */
  #unknown: GraphData = { nodes: [], edges: [] }
  readonly #state: CanvasState = { undoAble: false, redoAble: false, hasSelection: false, isSelectingArea: false }

  constructor(container: HTMLElement, { registerCustomElement, labelOverflow, startGraph, onChange }: CanvasSettings) {
    const kit = createKitCanvas(container, labelOverflow)
    container.dataset.doublePress = ''
    this.#kit = kit
    this.#onChange = onChange
    registerCustomElement(kit)
    kit.setDefaultEdgeType('pro-polyline')
    this.#start(startGraph)

    kit.on('history:change', ({ data: { undoAble, redoAble } }) => this.#tell({ undoAble, redoAble }))
    // The history follows a little later.
    for (const event of ['node:dnd-add', 'node:add', 'node:delete']) kit.on(event, () => this.#tell())
    // What is deleted had the keys, or the button that deleted it.
    for (const event of ['node:dnd-add', 'node:delete', 'edge:delete']) kit.on(event, () => this.takeKeys())
    reaction(() => kit.graphModel.selectElements.size > 0, (hasSelection) => this.#tell({ hasSelection }))
    // One press of the button serves one selection.
    for (const event of ['selection:selected', 'node:click', 'edge:click', 'blank:click']) {
      kit.on(event, () => setTimeout(() => this.#endSelectingArea()))
    }
    document.addEventListener('pointercancel', this.#letGo)
    this.#tell()
  }

  get isEmpty(): boolean {
    return this.#kit.graphModel.nodes.length === 0
  }

  /** The drawing as it is shown. */
  get graph(): GraphData {
    return this.#kit.getGraphRawData() as unknown as GraphData
  }

  /** The drawing as it is kept for the next start. */
  get wholeGraph(): GraphData {
    const { nodes, edges } = this.graph
    return dropLoose({ nodes: [...nodes, ...this.#unknown.nodes], edges: [...edges, ...this.#unknown.edges] })
  }

  /** How many parts of the start graph are missing. */
  get missingParts(): number {
    return this.#unknown.nodes.length
  }

  get placedNodes(): PlacedNode[] {
    return this.#kit.graphModel.nodes.map(({ x, y, width, height, modelType, incoming, outgoing }) => ({
      x,
      y,
      width,
      height,
      isRect: modelType === 'rect-node',
      hasEdges: incoming.edges.length + outgoing.edges.length > 0,
      joined: [...incoming.nodes, ...outgoing.nodes].map((node) => ({ x: node.x, y: node.y })),
    }))
  }

  /** Puts another drawing on top of the present one and into view. Throws, and changes nothing, if it can't be shown. */
  add(drawing: GraphData): void {
    const before = this.graph
    noteHistory(this.#kit)
    this.#kit.clearSelectElements()
    try {
      this.#show(before, drawing)
    } catch (error) {
      this.#show(before)
      throw error
    }
    this.#reveal(drawing)
    this.takeKeys()
  }

  /** Gives properties such as colours to the selected nodes, and to the selected edges too unless `onlyNodes`. */
  setStyle(properties: Record<string, unknown>, { onlyNodes = false } = {}): void {
    const { nodes, edges } = this.#kit.graphModel.getSelectElements(true)
    for (const { id } of onlyNodes ? nodes : [...nodes, ...edges]) this.#kit.setProperties(id!, properties)
  }

  clear(): void {
    noteHistory(this.#kit)
    this.#kit.clearSelectElements()
    this.#kit.graphModel.clearData()
  }

  /** Does what the key does, for boards without a keyboard. */
  deleteSelected(): void {
    noteHistory(this.#kit)
    this.#kit.keyboard.mousetrap.trigger('backspace')
  }

  undo(): void {
    this.#kit.undo()
  }

  redo(): void {
    this.#kit.redo()
  }

  selectArea(): void {
    this.#kit.openSelectionSelect()
    this.#tell({ isSelectingArea: true })
  }

  /** A new node follows the pressed pointer and stays where it is let go over the canvas, or has been already. */
  dragIn(type: string, letGo?: PointerEvent): void {
    this.#kit.dnd.stopDrag()
    // What was done just before is a step of its own.
    noteHistory(this.#kit)
    // The frame around a selection would keep it from the canvas.
    this.#kit.clearSelectElements()
    this.#kit.dnd.startDrag({ type, text: '' })
    if (letGo) document.dispatchEvent(new PointerEvent('pointerup', letGo))
  }

  snapshot(): Promise<Blob> {
    return drawSnapshot(this.#kit)
  }

  /** The keyboard works on the canvas from now on. */
  takeKeys(): void {
    this.#kit.container.focus({ preventScroll: true })
  }

  destroy(): void {
    document.removeEventListener('pointercancel', this.#letGo)
    this.#kit.destroy()
  }

  #tell(change: Partial<CanvasState> = {}): void {
    this.#onChange({ ...Object.assign(this.#state, change) })
  }

  #endSelectingArea(): void {
    if (!this.#state.isSelectingArea) return
    this.#kit.closeSelectionSelect()
    this.#tell({ isSelectingArea: false })
  }

  #start(graph: GraphData = { nodes: [], edges: [] }): void {
    try {
      const isKnown = ({ type }: { type: string }) => this.#kit.graphModel.modelMap.has(type)
      const known = dropLoose({ nodes: graph.nodes.filter(isKnown), edges: graph.edges.filter(isKnown) })
      this.#unknown = {
        nodes: graph.nodes.filter((node) => !known.nodes.includes(node)),
        edges: graph.edges.filter((edge) => !known.edges.includes(edge)),
      }
      this.#kit.render(inOrder([known]) as unknown as LogicFlow.GraphConfigData)
    } catch (error) {
      logFailure('show the start graph', error)
      this.#unknown = graph
      this.#kit.render({})
    }
  }

  #show(...graphs: GraphData[]): void {
    this.#kit.graphModel.graphDataToModel(inOrder(graphs) as unknown as LogicFlow.GraphData)
  }

  /** Moves the view just as far as a new drawing lies outside it. */
  #reveal({ nodes }: GraphData): void {
    const { graphModel } = this.#kit
    const { transformModel, width, height } = graphModel
    const spare = 80
    const corners = [-spare, spare].flatMap((by) => nodes.map(({ x, y }) => transformModel.CanvasPointToHtmlPoint([x + by, y + by])))
    const [x, y] = [width, height].map((size, axis) => {
      const places = corners.map((corner) => corner[axis]!)
      const before = Math.min(...places)
      return Math.max(Math.min(0, size - Math.max(...places)), -before)
    })
    if (x || y) this.#kit.translate(x!, y!)
  }

  /** The system has taken the finger away, for a gesture of its own: no new part, and what was moved stays where it is. */
  readonly #letGo = ({ isTrusted, clientX, clientY }: PointerEvent) => {
    if (!isTrusted) return
    this.#kit.dnd.onDragLeave()
    this.#kit.dnd.stopDrag()
    document.dispatchEvent(new PointerEvent('pointerup', { clientX, clientY }))
  }
}

/** Without edges whose nodes are missing, and groups that miss a part of theirs. */
function dropLoose({ nodes, edges }: GraphData): GraphData {
  const ids = new Set(nodes.map(({ id }) => id))
  return {
    nodes: nodes.filter(({ children = [] }) => children.every((id) => ids.has(id))),
    edges: edges.filter(({ sourceNodeId, targetNodeId }) => ids.has(sourceNodeId) && ids.has(targetNodeId)),
  }
}

/** New elements get ranks from 1001 on, so those of stored drawings are counted anew from 1. */
function inOrder(graphs: GraphData[]): GraphData {
  const order = graphs.flatMap(({ nodes, edges }) => [...nodes, ...edges].sort((one, other) => (one.zIndex ?? 0) - (other.zIndex ?? 0)))
  const ranks = new Map(order.map(({ id }, index) => [id, index + 1]))
  const ranked = <Element extends { id: string }>(element: Element) => ({ ...element, zIndex: ranks.get(element.id) })
  return {
    nodes: graphs.flatMap(({ nodes }) => nodes.map(ranked)),
    edges: graphs.flatMap(({ edges }) => edges.map(ranked)),
  }
}
