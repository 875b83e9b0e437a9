import { type EChartsCoreOption, format, helper } from 'echarts/core'
import { type ChartDirection, type ChartType, hasValues, type NamedValues, readTable, showsShares, type TableData } from './chartTable'
import { type LabelPlace, placeLabels } from './placeLabels'
import { layOutRadarLabels } from './radarLabels'

export interface ChartContent {
  chartType: ChartType
  tableData: TableData
  themeColors: string[]
  direction: ChartDirection
  isLabel: boolean
  isLegend: boolean
}

interface Area { width: number; height: number }

/** What a chart draws, and where it begins below the legend. */
interface Drawing extends Area {
  axes: string[]
  items: NamedValues[]
  top: number
  /** One for each item, as in the table. */
  colors: string[]
  label: object
}

const ink = '#303133'
const bold = { fontWeight: 'bold', color: ink }
const font = 'bold 12px sans-serif'

const drawings: Record<ChartType, (drawing: Drawing) => EChartsCoreOption> = {
  line: drawLines,
  bar: drawBars,
  pie: drawPie,
  funnel: drawFunnel,
  radar: drawRadar,
}

/** The share of a chart's width that its categories take. */
const plotShare = 0.88

/**
 * How large a chart is drawn, whatever the window: larger for many numbers, so that each has its room. As its picture
 * stays the same, their letters become smaller then.
 */
export function chartArea(content: ChartContent): Area {
  const { axes, items } = readContent(content)
  const columns = axes.length * (content.chartType === 'bar' ? items.length : 1)
  const width = Math.min(Math.max(864, (columns * labelWidth(items)) / plotShare), 1320)
  return { width, height: Math.round(width * 0.575) }
}

/** The room that the longest number takes. */
function labelWidth(items: NamedValues[]): number {
  return 2 + Math.max(0, ...items.flatMap(({ values }) => values.map(widthOf)))
}

/** How the renderer draws a table. Nobody ever points at the chart, so it has neither tooltip nor emphasis. */
export function chartOptions(content: ChartContent, area: Area): EChartsCoreOption {
  const { chartType, isLabel, isLegend } = content
  const { axes, items, colors } = readContent(content)
  // The renderer takes an empty name for the end of a line.
  const names = namesOf(items).filter(Boolean)
  const top = isLegend ? legendBottom(names, area.width) : 0
  return {
    animation: false,
    backgroundColor: 'transparent',
    color: colors,
    legend: {
      show: isLegend,
      icon: { line: 'roundRect', bar: 'roundRect' }[chartType as string],
      top: 8,
      bottom: 'auto',
      textStyle: bold,
      data: names,
      formatter: shortenTo(legendNameWidth),
    },
    ...drawings[chartType]({ ...area, axes, items, top, colors, label: { show: isLabel, fontSize: 12, ...bold } }),
  }
}

function namesOf(list: NamedValues[]): string[] {
  return list.map(({ name }) => name)
}

function readContent({ chartType, tableData, direction, themeColors }: ChartContent): Pick<Drawing, 'axes' | 'items' | 'colors'> {
  const { rows, columns } = readTable(tableData)
  if (showsShares(chartType)) return { axes: [], items: rows, colors: themeColors }
  const [axes, series] = direction === 'up' ? [rows, columns] : [columns, rows]
  const coloured = series.map((item, index) => ({ item, color: themeColors[index % themeColors.length]! }))
  // Series that wait for their values would leave room beside the bars. A table without any value shows its names.
  const filled = series.some(hasValues) ? coloured.filter(({ item }) => hasValues(item)) : coloured
  return { axes: namesOf(axes), items: filled.map(({ item }) => item), colors: filled.map(({ color }) => color) }
}

const legendNameWidth = 180

function widthOf(text: string): number {
  return format.getTextRect(text, font).width
}

function shortenTo(width: number) {
  return (text: string) => format.truncateText(text, width, font, '…')
}

/** The renderer breaks a long legend into lines, but lets the chart begin where it would without them. */
function legendBottom(names: string[], width: number): number {
  const [signWidth, gap, lineHeight, padding] = [30, 10, 24, 10]
  let lines = 1
  let used = 0
  for (const name of names) {
    const needed = signWidth + Math.min(widthOf(name), legendNameWidth)
    if (used > 0 && used + needed > width - padding) {
      lines++
      used = 0
    }
    used += needed + gap
  }
  return 8 + lines * lineHeight
}

function drawOnAxes(
  { axes, items, top, width, colors }: Drawing,
  style: { type: 'line' | 'bar'; [option: string]: unknown },
  places: LabelPlace[][],
  valueAxis: object,
  nameMargin = 8,
): EChartsCoreOption {
  return {
    grid: { left: '2%', right: '3%', top: top + 28, bottom: '3%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    xAxis: { type: 'category', data: axes, axisTick: { show: true }, axisLabel: { ...bold, ...fitNames(axes, width), margin: nameMargin } },
    yAxis: { type: 'value', axisLabel: bold, ...valueAxis },
    series: items.map(({ name, values }, index) => ({
      ...style,
      name,
      data: values.map((value, category) => placeValue(value, places[index]?.[category])),
      // By itself, the renderer gives series of one name one colour.
      color: colors[index],
      labelLayout: { hideOverlap: true },
    })),
  }
}

function drawLines(drawing: Drawing): EChartsCoreOption {
  const lines = drawing.items.map(({ values }) => values)
  const [min, max] = lineScale(lines.flat().filter(Boolean).map(Number).filter(Number.isFinite))
  const places = placeLabels(lines, [min, max], drawing.height - drawing.top - 60)
  const isLow = (value: string) => Number(value) - min < 0.06 * (max - min)
  // Labels below the axis stand above the names.
  const reachesNames = lines.some((values, index) => values.some((value, category) => places[index]![category] === 'bottom' && isLow(value)))
  return drawOnAxes(drawing, { type: 'line', smooth: false, symbol: 'circle', symbolSize: 6, label: drawing.label }, places, { min, max }, reachesNames ? 24 : 8)
}

/** From zero, unless the lines run so close, as those of averages, that they need the whole height. */
function lineScale(values: number[]): [number, number] {
  const [least, most] = [Math.min(...values), Math.max(...values)]
  const isClose = least > most / 2 && least < most
  const [min, max] = helper.createScale([isClose ? least : Math.min(0, least), Math.max(0, most)], { type: 'value' }).getExtent()
  return [min!, max!]
}

function drawBars(drawing: Drawing): EChartsCoreOption {
  const places = drawing.items.map(({ values }) => values.map(placeOnBar))
  // Numbers below zero stand below their bars, and need room above the names.
  const boundaryGap = places.flat().includes('bottom') ? ['8%', 0] : [0, 0]
  return drawOnAxes(drawing, { type: 'bar', barGap: 0, barCategoryGap: '15%', barMaxWidth: 80, label: { ...drawing.label, ...fitBarLabels(drawing) } }, places, { boundaryGap })
}

/** Large, unless the numbers of neighbours would touch; upright where even small ones would. */
function fitBarLabels({ axes, items, width }: Drawing): object {
  const room = (width * plotShare) / (axes.length * items.length) / labelWidth(items)
  if (room > 0.9) return { position: 'top', fontSize: room > 16 / 12 ? 16 : 12 }
  return { position: 'top', fontSize: 12, lineHeight: 12, rotate: 90, align: 'left', verticalAlign: 'middle' }
}

function placeValue(value: string, place: LabelPlace = 'top'): string | object {
  if (place === 'top' || !value) return value
  return { value, label: place === 'none' ? { show: false } : { position: place } }
}

/** At the bar's end, also below zero. */
function placeOnBar(value: string): LabelPlace {
  return Number(value) < 0 ? 'bottom' : 'top'
}

/** Every category keeps its name: in several lines where it has room for them, else aslant. */
function fitNames(names: string[], width: number): object {
  const room = (width * plotShare) / names.length - 8
  if (room >= 60 || names.every((name) => widthOf(name) <= room)) {
    return { interval: 0, width: room, overflow: 'break', formatter: shortenTo(2.5 * room) }
  }
  return { interval: room >= 8 ? 0 : 'auto', rotate: 40, formatter: shortenTo(90) }
}

/** A share's name and number. */
function labelShares(items: NamedValues[], separator: string) {
  return ({ dataIndex }: { dataIndex: number }) => {
    const { name, values } = items[dataIndex]!
    return [shortenTo(100)(name), values[0]].filter(Boolean).join(separator)
  }
}

function drawPie({ items, top, height, label }: Drawing): EChartsCoreOption {
  const radius = height / 4
  const sum = items.reduce((total, { values }) => total + (Number(values[0]) || 0), 0)
  /** A thin share has its label beside it. */
  const isThin = (value: string | undefined) => (Number(value) / sum) * 2 * Math.PI * 0.7 * radius < 40
  return {
    series: {
      type: 'pie',
      radius,
      center: ['50%', Math.max(height / 2, top + radius + 8)],
      data: items.map(({ name, values }) => ({
        name,
        value: values[0],
        label: isThin(values[0]) ? { position: 'outside', formatter: labelShares(items, ' ') } : {},
      })),
      label: { ...label, position: 'inside', formatter: labelShares(items, '\n') },
    },
  }
}

function drawFunnel({ items, top, label }: Drawing): EChartsCoreOption {
  // The renderer can't sort what has no value.
  const shares = items.map(({ name, values }) => ({ name, value: Number(values[0]) || 0 }))
  return {
    series: {
      type: 'funnel',
      left: '20%',
      top: Math.max(40, top + 8),
      bottom: 40,
      width: '50%',
      min: 0,
      // Percentages fill the width at 100; what is counted can be more.
      max: Math.max(100, ...shares.map(({ value }) => value)),
      minSize: '0%',
      maxSize: '100%',
      sort: 'descending',
      gap: 2,
      itemStyle: { borderColor: ink, borderWidth: 1 },
      data: shares,
      label: { ...label, position: 'inside', formatter: labelShares(items, ' : ') },
      labelLayout: { hideOverlap: true },
    },
  }
}

/** Tells whose number it is. */
function markLabel(color: string | undefined): object {
  return {
    formatter: ({ value }: { value: unknown }) => (value === '' || Number.isNaN(value) ? '' : `{mark|●} ${String(value)}`),
    rich: { mark: { color } },
  }
}

function drawRadar({ axes, items, top, width, height, colors, label }: Drawing): EChartsCoreOption {
  // On the axes that lead sideways, the largest value's label stands between its point and the axis's name.
  const nameGap = 4 + labelWidth(items)
  const margin = nameGap + 20
  const radius = Math.min(0.3 * height, (height - Math.max(top, 0.2 * height)) / 2 - margin)
  const center = { x: width / 2, y: Math.max(0.6 * height, top + margin + radius) }
  // With a scale of its own, each axis would show its largest value at the rim, be it 1 or 100.
  const numbers = items.flatMap(({ values }) => values.map(Number)).filter(Number.isFinite)
  // What is below zero would lie on the far side of the centre, among the numbers of another axis.
  const min = Math.min(0, ...numbers) * 1.15
  const max = Math.max(0, ...numbers) * 1.15 || undefined
  return {
    radar: {
      indicator: axes.map((name) => ({ name, min, max })),
      center: [center.x, center.y],
      radius,
      axisNameGap: nameGap,
      axisName: { ...bold, formatter: shortenTo(width / 2 - radius - nameGap - 9) },
      axisLabel: bold,
    },
    series: {
      type: 'radar',
      label,
      labelLayout: layOutRadarLabels(items.map(({ values }) => values), center, min),
      data: items.map(({ name, values }, index) => ({ name, value: values, label: items.length > 1 ? markLabel(colors[index]) : {} })),
    },
  }
}
