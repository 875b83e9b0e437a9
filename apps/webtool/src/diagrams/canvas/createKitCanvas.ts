/*
 * Builds a LogicFlow canvas in the given container with one fixed set of options and styles, then
 * runs every kit habit on that instance. The habits replace or wrap methods of the finished kit,
 * so they come after construction and before the caller gets hold of it. No drawing is loaded
 * here.
 */
import { designColor } from '@teaching/design/designColor'
import { LogicFlow, OverlapMode } from '@logicflow/core'
import { SelectionSelect } from '@logicflow/extension/es/components/selection-select'
import './canvas.css'
import { gridSize } from './gridSize'
import { kitHabits } from './kitHabits'

export type LabelOverflow = 'ellipsis' | 'autoWrap'

/** The flow-chart kit as diagram pages want it. */
export function createKitCanvas(container: HTMLElement, overflowMode: LabelOverflow): LogicFlow {
  const line = { stroke: '#464646', strokeWidth: 2 }
  const brand = designColor('brand')
  // Nodes and wires share this dashed outline, so a change here shows on both.
  const mark = { stroke: brand, strokeDasharray: '4 3', hover: { stroke: brand } }
  const label = { fontSize: 12, lineHeight: 1.5, overflowMode }
  const kit = new LogicFlow({
    container,
    plugins: [SelectionSelect as unknown as LogicFlow.ExtensionConstructor],
    themeMode: 'retro',
    overlapMode: OverlapMode.INCREASE,
    multipleSelectKey: navigator.platform.startsWith('Mac') ? 'meta' : 'ctrl',
    allowResize: true,
    nodeTextEdit: true,
    edgeTextEdit: false,
    nodeTextDraggable: false,
    edgeTextDraggable: false,
    keyboard: { enabled: true },
    grid: { size: gridSize, visible: false },
    snapGrid: true,
    style: {
      baseNode: { strokeWidth: 1 },
      baseEdge: { strokeWidth: 1 },
      nodeText: label,
      edgeText: { ...label, textWidth: 100 },
      line,
      polyline: line,
      outline: mark,
      edgeOutline: mark,
      anchor: { hover: { r: 14, fill: brand, fillOpacity: 0.25, stroke: 'none' } },
      // Wires end without an arrowhead.
      arrow: { offset: 0, verticalLength: 0 },
    },
  })
  // Stored drawings come later, when graphDataToModel already turns snapping off; loaded earlier,
  // they could be pulled onto the 5 pixel grid.
  for (const adjust of kitHabits) adjust(kit)
  return kit
}
