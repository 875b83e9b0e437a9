import { h, type VNode } from 'vue'
import { useI18n } from '../shell/locale/LocalI18n'
import { isZhCN } from '../shell/utils/isZhCN'
import { allElements, type ElementRecord } from './elements'
import type { TableScope } from './marks'

/** 1 the default, 2 atomic number, 3 relative atomic mass, 4 atomic structure, 5 shell electron configuration. */
export type DisplayStyle = 1 | 2 | 3 | 4 | 5

/** How large a scope draws its cells. */
export const scaleOf: Record<TableScope, number> = { '1': 0.55, '2': 0.64, '3': 1 }

const grey = '#888'
const lineGrey = '#aaa'

const { t } = useI18n('periodic')

let ruler: CanvasRenderingContext2D | undefined

/** The font size at which a text fits into the room, at most the wanted one. */
function fittingSize(text: string, size: number, room: number): number {
  // No letter is wider than high, and measuring takes time.
  if (text.length * size <= room) return size
  ruler ??= document.createElement('canvas').getContext('2d')!
  ruler.font = '100px PeriodicTable, 微软雅黑, Arial, sans-serif'
  return Math.min(size, (100 * room) / ruler.measureText(text).width)
}

/** Places the texts of a cell, which is wider where names are written in letters. All lengths grow with the scale. */
class CellDrawing {
  readonly #isZh = isZhCN()
  readonly centre: number
  readonly right: number

  constructor(readonly scale: number) {
    this.centre = this.#isZh ? 44 : scale === 1 ? 45 : 56
    this.right = this.#isZh || scale === 1 ? 77 : 94
  }

  text(content: string | VNode[], x: number, y: number, size: number, attributes: Record<string, string | number> = {}): VNode {
    const { scale } = this
    return h('text', { x: x * scale, y: y * scale, 'font-size': size * scale, fill: '#444444', ...attributes }, content)
  }

  corner(content: string, fill = '#444444'): VNode {
    return this.text(content, 10, 28, 18, { fill })
  }

  symbol(content: string): VNode {
    return this.text(content, this.right, 28, 18, { 'text-anchor': 'end' })
  }

  main(content: string | VNode[], size: number): VNode {
    return this.text(content, this.centre, 68, size, { 'text-anchor': 'middle', class: 'txt-main' })
  }

  /** Words in letters are long, and stand in narrow cells when the browser speaks Chinese but the app does not. */
  name(content: string): VNode {
    const isWord = /\p{Ll}{2}/u.test(content)
    return this.main(content, fittingSize(content, this.#isZh && !isWord ? 22 : 16, 2 * this.centre - 8))
  }
}

function drawDefaultCell(cell: CellDrawing, { id, symbol, name }: ElementRecord): VNode[] {
  return [cell.corner(id), cell.symbol(symbol), cell.name(t(name))]
}

function drawNumberCell(cell: CellDrawing, { id, symbol }: ElementRecord): VNode[] {
  return [cell.corner(id, grey), cell.main(symbol, 24)]
}

function drawMassCell(cell: CellDrawing, { id, symbol, atomic_weight: mass }: ElementRecord): VNode[] {
  return [cell.corner(id, grey), cell.symbol(symbol), cell.main(mass, 24)]
}

function drawConfigurationCell(cell: CellDrawing, { symbol, new_electron_configuration: parts }: ElementRecord): VNode[] {
  if (parts.length === 0) return [cell.corner(symbol, grey), cell.text('*', 78, 68, 24, { 'text-anchor': 'end', class: 'txt-main' })]
  const rise = 8 * cell.scale
  const spans = parts.flatMap(({ value, sup }, index) => [
    h('tspan', { dy: index === 0 ? 0 : rise }, value),
    h('tspan', { dy: -rise, 'font-size': 12 * cell.scale }, sup),
  ])
  return [cell.corner(symbol, grey), cell.main(spans, parts.length > 2 ? 16 : 24)]
}

function radians(degrees: number): number {
  return (degrees * Math.PI) / 180
}

/** The nucleus with its charge, and to its right a piece of every shell, with its electrons where a class can read them. */
function drawStructureCell(cell: CellDrawing, { id, symbol, electrons_shell: shells }: ElementRecord): VNode[] {
  const { scale } = cell
  const line = { stroke: lineGrey, 'stroke-width': 1, fill: 'none' }
  const x = (radius: number, degrees: number) => (24 + radius * Math.cos(radians(degrees))) * scale
  const y = (height: number) => (56 + height) * scale

  // Up to seven shells of two digits each leave no room for a number that the first row could read.
  const hasCounts = scale === 1
  const gap = hasCounts ? 10 : 6
  // The inner ends stand level for all shells, so that the counts share one line.
  const innerHeight = hasCounts ? (18 + gap) * Math.sin(radians(10)) : 0
  const drawShell = (electrons: string, index: number) => {
    const radius = 18 + (index + 1) * gap
    const inner = hasCounts ? 10 : 0
    const arc = (side: 1 | -1) => h('path', {
      ...line,
      d: `M${x(radius, inner)} ${y(side * innerHeight)} A${radius * scale} ${radius * scale} 0 0 ${side === 1 ? 1 : 0} ${x(radius, 30)} ${y(side * radius * Math.sin(radians(30)))}`,
    })
    if (!hasCounts) return [arc(-1), arc(1)]
    const count = { x: x(radius, 10) - scale, y: y(3.6), 'text-anchor': 'middle', 'font-size': 10, fill: '#666666' }
    return [arc(-1), arc(1), h('text', { ...count, class: 'txt-main-child' }, electrons.trim())]
  }

  const charge = `+${id}`
  const chargeSize = fittingSize(charge, { 0.55: 14.56, 0.64: 12.5 }[scale] ?? 16, 30)
  return [
    cell.corner(symbol, grey),
    h('circle', { ...line, cx: 24 * scale, cy: 56 * scale, r: 18 * scale }),
    cell.text(charge, 24, 60, chargeSize, { 'text-anchor': 'middle', class: 'txt-main-father' }),
    ...shells.split(',').flatMap(drawShell),
  ]
}

interface SeriesRecord { groupId: string; groupSymbol: string; name: string }

const series: Record<string, SeriesRecord> = {
  'la~lu': { groupId: '57~71', groupSymbol: 'La ~ Lu', name: 'lanthanide' },
  'lc~lr': { groupId: '89~103', groupSymbol: 'Ac ~ Lr', name: 'actinide' },
}

function drawSeriesCell(cell: CellDrawing, { groupId, groupSymbol, name }: SeriesRecord, style: DisplayStyle): VNode[] {
  const [top, main] = style === 2 ? [groupId, groupSymbol] : [groupSymbol, t(name)]
  return [cell.corner(top), cell.name(main)]
}

const drawings = { 1: drawDefaultCell, 2: drawNumberCell, 3: drawMassCell, 4: drawStructureCell, 5: drawConfigurationCell }

/** What stands in a cell: an element in the chosen style, or one of the two series. */
export function drawCell(id: string, style: DisplayStyle, scale: number): VNode[] {
  const cell = new CellDrawing(scale)
  return id in series ? drawSeriesCell(cell, series[id]!, style) : drawings[style](cell, allElements[Number(id) - 1]!)
}

/** The size of a scope's cells in whole pixels, which the drawings fill. */
export function cellSize(scope: TableScope): { width: number; height: number } {
  const scale = scaleOf[scope]
  return { width: Math.round(2 * new CellDrawing(scale).centre * scale), height: Math.round(88 * scale) }
}
