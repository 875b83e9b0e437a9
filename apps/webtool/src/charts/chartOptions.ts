import type { EChartsCoreOption } from 'echarts/core'
import { type ChartDirection, type ChartType, readTable, type TableData, withValues } from './chartTable'

export interface ChartContent {
  chartType: ChartType
  tableData: TableData
  themeColors: string[]
  direction: ChartDirection
  isLabel: boolean
  isLegend: boolean
}

const ink = '#303133'
const bold = { fontWeight: 'bold', color: ink }

const drawings: Record<ChartType, (content: ChartContent) => EChartsCoreOption> = {
  line: (content) => drawOnAxes(content, { type: 'line', smooth: false, symbol: 'circle', symbolSize: 6, label: labels(content, 12) }),
  bar: (content) => drawOnAxes(content, { type: 'bar', barGap: 0, label: { ...labels(content, 16), position: 'top' } }),
  pie: (content) => ({
    series: { type: 'pie', radius: '50%', data: readShares(content), label: { ...labels(content, 12), position: 'inside' } },
  }),
  funnel: (content) => ({
    series: {
      type: 'funnel',
      left: '20%',
      top: 40,
      bottom: 40,
      width: '50%',
      min: 0,
      max: 100,
      minSize: '0%',
      maxSize: '100%',
      sort: 'descending',
      gap: 2,
      itemStyle: { borderColor: ink, borderWidth: 1 },
      data: readShares(content),
      label: { ...labels(content, 12), position: 'inside' },
    },
  }),
  radar: drawRadar,
}

/** How the renderer draws a table. Nobody ever points at the chart, so it has neither tooltip nor emphasis. */
export function chartOptions(content: ChartContent): EChartsCoreOption {
  const icon = { line: 'roundRect', bar: 'roundRect' }[content.chartType as string]
  return {
    animation: false,
    backgroundColor: 'transparent',
    color: content.themeColors,
    legend: { show: content.isLegend, icon, top: 8, bottom: 'auto', textStyle: bold },
    ...drawings[content.chartType](content),
  }
}

function labels({ isLabel }: ChartContent, fontSize: number) {
  return { show: isLabel, fontSize, ...bold }
}

function drawOnAxes({ tableData, direction }: ChartContent, style: object): EChartsCoreOption {
  const { rows, columns } = readTable(tableData)
  const [categories, series] = direction === 'up' ? [rows, columns] : [columns, withValues(rows)]
  return {
    grid: { left: '2%', right: '3%', top: 60, bottom: '3%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    xAxis: { type: 'category', data: categories.map(({ name }) => name), axisTick: { show: true }, axisLabel: bold },
    yAxis: { type: 'value', axisLabel: bold },
    series: series.map(({ name, values }) => ({ name, data: values, ...style })),
  }
}

function drawRadar(content: ChartContent): EChartsCoreOption {
  const { rows, columns } = readTable(content.tableData)
  const [axes, series] = content.direction === 'up' ? [rows, withValues(columns)] : [columns, rows]
  return {
    radar: {
      indicator: axes.map(({ name }) => ({ name })),
      center: ['50%', '60%'],
      radius: '65%',
      axisName: { ...bold, formatter: '{value}' },
      axisLabel: bold,
    },
    series: { type: 'radar', label: labels(content, 12), data: series.map(({ name, values }) => ({ name, value: values })) },
  }
}

function readShares({ tableData }: ChartContent) {
  return readTable(tableData).rows.map(({ name, values }) => ({ name, value: values[0] }))
}
