/*
 * Checks the way from typed or pasted cells to the options that the renderer gets, without drawing
 * anything. Tables go through the editing functions or straight into chartOptions, and the
 * expectations name just the parts of the result that matter. The layout of radar labels is called
 * directly with made-up points, since the renderer would otherwise supply them. The tests share
 * one table and one area and can run in any order, because editing gives back copies.
 */
import { expect, it } from 'vitest'
import { chartOptions } from './chartOptions'
import { type ChartDirection, type ChartType, cleanCell, columnLetters, editCell, pasteCells, type TableData } from './chartTable'
import { chartThemes, themeColors } from './chartTheme'
import { layOutRadarLabels } from './radarLabels'

/**
 * Its last row and column are the spare ones that wait for text. The empty value of Tuesday lies
 * inside the table, so reading has to keep it while dropping the spare ones.
 */
const table: TableData = [
  ['1', '', 'Boys', 'Girls', ''],
  ['2', 'Monday', '3', '4.5', ''],
  ['3', 'Tuesday', '5', '', ''],
  ['4', '', '', '', ''],
]

it('makes room when the last row or column gets text', () => {
  // The added row's number is a number, not a string: makeRoom takes it from the count of rows,
  // here 4 + 1.
  expect(editCell(table, 3, 1, 'Wednesday').slice(3)).toEqual([['4', 'Wednesday', '', '', ''], [5, '', '', '', '']])
  expect(editCell(table, 1, 4, '7').map((cells) => cells.length)).toEqual([6, 6, 6, 6])
  // The corner makes room both ways, and the new row is as wide as the others.
  expect(editCell(table, 3, 4, '7').map((cells) => cells.length)).toEqual([6, 6, 6, 6, 6])
  // Clearing a cell adds no room, even in the corner.
  expect(editCell(table, 3, 4, '')).toEqual(table)
})

it('keeps numbers in values and everything in names', () => {
  expect([cleanCell(1, 2, '12a.5'), cleanCell(0, 2, '12a.5'), cleanCell(1, 1, '-1 °C')]).toEqual(['12.5', '12a.5', '-1 °C'])
})

it('spreads the cells of another program over the table, which grows for them', () => {
  // The line break at the end begins no further row. Three cells from column 3 on reach column 5,
  // and one spare column makes the width 7; three lines from row 2 on reach row 4, and one spare
  // row makes six rows.
  const pasted = pasteCells(table, 2, 3, '85\t\t90.5 分\r\n92\t88\r\n78.5\t66\r\n')
  expect(pasted.slice(2)).toEqual([
    ['3', 'Tuesday', '5', '85', '', '90.5', ''],
    ['4', '', '', '92', '88', '', ''],
    [5, '', '', '78.5', '66', '', ''],
    [6, '', '', '', '', '', ''],
  ])
  expect(pasted[0]).toHaveLength(7)
})

it.each([
  ['the first name', 1, 1],
  ['the first value', 1, 2],
  ['the first heading', 0, 2],
])('puts the names of a whole table where names stand when it is pasted at %s', (_case, row, column) => {
  // The line break within quotes belongs to the cell and becomes a space. "Name" is dropped, as
  // the heading's cell above the names stays empty, and "absent" leaves an empty value.
  const pasted = pasteCells(table, row, column, 'Name\t"Maths\n(oral)"\tArt\r\nIda\t85\t90\r\nBo\tabsent\t88\r\n')
  expect(pasted.map((cells) => cells.slice(1, 4))).toEqual([['', 'Maths (oral)', 'Art'], ['Ida', '85', '90'], ['Bo', '', '88'], ['', '', '']])
})

it.each([
  [1, 'Name\tClass 5a\nIda\t85', [['', 'Class 5a'], ['Ida', '85']]],
  [1, '\t2025\nIda\t85', [['', '2025'], ['Ida', '85']]],
  [1, 'Ida\t85 P.\nBo\t90 P.', [['', 'Boys'], ['Ida', '85'], ['Bo', '90']]],
  [1, 'Ida\tabsent\nBo\t90\nLi\tabsent', [['', 'Boys'], ['Ida', ''], ['Bo', '90'], ['Li', '']]],
  [2, 'Group\tMarks\nGroup 1\t85\nGroup 2\t90', [['', 'Marks'], ['Group 1', '85'], ['Group 2', '90']]],
  [2, '1月\t85\n2月\t90', [['', 'Boys'], ['1月', '85'], ['2月', '90']]],
  [2, '分数段\t人数\n90-100\t5\n80-89\t12', [['', '人数'], ['90-100', '5'], ['80-89', '12']]],
  [2, 'CHF 5\tCHF 7', [['', 'Boys'], ['Monday', '5']]],
])('tells names from values, pasted into column %i: %j', (column, text, expected) => {
  // A first line counts as heading when its words don't return below: "P." and "absent" do, so
  // these lines stay in row 1 and "Boys" remains. In column 2, "Group 1" is a name because a plain
  // 85 stands beside it, whereas "CHF 5" has "CHF 7" beside it and is read as a value.
  expect(pasteCells(table, 1, column, text).slice(0, expected.length).map((cells) => cells.slice(1, 3))).toEqual(expected)
})

it('counts columns in letters', () => {
  // 702 is 27 * 26 + 0, so the letters of 26, "AA", come before a last "A".
  expect([0, 25, 26, 51, 52, 701, 702].map(columnLetters)).toEqual(['A', 'Z', 'AA', 'AZ', 'BA', 'ZZ', 'AAA'])
})

it('darkens the colours of a theme for further series', () => {
  const colors = themeColors(chartThemes[0]!)
  // Six colours and eight weights give 6 + 6 * 8. Repeated subtraction arrives slightly above 0.3,
  // so the second run of weights has six steps, not five.
  expect(colors).toHaveLength(54)
  expect([colors[0], colors[6], colors[7], colors[36]]).toEqual(['#53D096', '#42A678', '#4092BC', '#29684B'])
})

/**
 * The proportion of chartArea, 576 * 0.575 rounded, but narrower than its least width of 864. The
 * places of line labels depend on this height.
 */
const area = { width: 576, height: 331 }

it.each<[ChartType, ChartDirection, object]>([
  ['line', 'up', { xAxis: { data: ['Monday', 'Tuesday'] }, series: [{ name: 'Boys', data: ['3', '5'] }, { name: 'Girls', data: ['4.5', ''] }] }],
  ['bar', 'left', { xAxis: { data: ['Boys', 'Girls'] }, series: [{ name: 'Monday', data: ['3', '4.5'] }, { name: 'Tuesday', data: ['5', ''] }] }],
  ['pie', 'up', { series: { data: [{ name: 'Monday', value: '3' }, { name: 'Tuesday', value: '5' }] } }],
  ['radar', 'up', { radar: { indicator: [{ name: 'Monday' }, { name: 'Tuesday' }] }, series: { data: [{ name: 'Boys', value: ['3', '5'] }, { name: 'Girls', value: ['4.5', ''] }] } }],
])('draws a %s chart in direction "%s" without the empty rows and columns at the ends', (chartType, direction, expected) => {
  // Without theme colours the series' colours are undefined, which doesn't matter here:
  // toMatchObject compares only what is expected.
  expect(chartOptions({ chartType, direction, tableData: table, themeColors: [], isLabel: true, isLegend: true }, area)).toMatchObject(expected)
})

it.each<[ChartType]>([['line'], ['bar'], ['radar']])('draws only the series with values in a %s chart, in the colours of the table', (chartType) => {
  const tableData: TableData = [['1', '', 'Boys', 'Girls', 'Staff'], ['2', 'Monday', '', '4.5', '']]
  // Girls is the second series, so it has to stay blue though Boys drops out before it. Colours
  // are given before the empty series go.
  const options = chartOptions({ chartType, direction: 'up', tableData, themeColors: ['red', 'blue', 'green'], isLabel: true, isLegend: true }, area)
  expect(options).toMatchObject({ color: ['blue'], legend: { data: ['Girls'] } })
})

it('puts a label below its point where it would hide another one above, and none where neither has room', () => {
  const { series } = drawTable('line', [['1', '', 'Boys', 'Girls', 'Staff'], ['2', 'Monday', '30', '31', '5'], ['3', 'Tuesday', '12', '11', '13']]) as { series: { data: unknown[] }[] }
  // A plain string means the usual place on top. On Tuesday 13 takes the top and 11 the bottom, so
  // 12 between them shows no number.
  expect(series.map(({ data }) => data)).toEqual([
    [{ value: '30', label: { position: 'bottom' } }, { value: '12', label: { show: false } }],
    ['31', { value: '11', label: { position: 'bottom' } }],
    ['5', '13'],
  ])
})

it('spreads averages over the whole height, so that each number has its place', () => {
  const options = drawTable('line', [['1', '', '5a', '5b', '5c'], ['2', 'May', '77', '80', '82'], ['3', 'June', '86', '85', '81.5']])
  // The least value, 77, is above half of 86, so the axis needn't begin at zero. Plain strings
  // again show that all six labels stay on top.
  expect(options).toMatchObject({ yAxis: { min: 76, max: 86 }, series: [{ data: ['77', '86'] }, { data: ['80', '85'] }, { data: ['82', '81.5'] }] })
})

it('puts the numbers of a radar chart outside, beside and inside their points, on axes that lead downwards, too', () => {
  const { radar, series } = drawTable('radar', [['1', '', 'Ida', 'Bo', 'Li'], ['2', 'Maths', '70', '88', '80'], ['3', 'Art', '70', '88', '80']]) as {
    radar: { center: [number, number] }
    series: { labelLayout: (label: object) => { x: number; y: number } }
  }
  const [x, y] = radar.center
  // Gives how far a label moves from its point, for a point straight below the centre, or above it
  // when down is negative.
  const place = (dataIndex: number, down: number) => {
    const label = series.labelLayout({ dataIndex, rect: { x, y: y + down, width: 0, height: 0 }, labelRect: { width: 20, height: 12 } })
    return [label.x - x, label.y - y - down].map(Math.round)
  }
  // Bo's 88 is the largest and goes outwards, Li's 80 sideways, Ida's 70 towards the centre. On
  // the axis that leads downwards each direction is reversed.
  expect([place(1, -88), place(2, -80), place(0, -70)]).toEqual([[0, -8], [-12, 0], [0, 8]])
  expect([place(1, 88), place(2, 80), place(0, 70)]).toEqual([[0, 8], [12, 0], [0, -8]])
})

it('keeps the numbers of three close lines apart on each axis of a radar chart', () => {
  const classes = [['84', '79.5', '77'], ['82.5', '86', '80'], ['81', '78', '83.5'], ['82', '80', '79'], ['70', '88', '85']]
  // Each inner list of classes is one axis, while the layout wants one list a line, so the values
  // are turned round here.
  const layOut = layOutRadarLabels([0, 1, 2].map((line) => classes.map((values) => values[line]!)), { x: 0, y: 0 })
  for (const [axis, values] of classes.entries()) {
    const angle = (2 * Math.PI * axis) / classes.length
    const labels = values.map((value, dataIndex) => {
      // Two pixels a unit around a centre at 0, 0. The first axis leads up, the next ones follow
      // counterclockwise.
      const rect = { x: -2 * Number(value) * Math.sin(angle), y: -2 * Number(value) * Math.cos(angle), width: 0, height: 0 }
      return layOut({ dataIndex, rect, labelRect: { x: 0, y: 0, width: 8 * (value.length + 2), height: 14 } })
    })
    for (const [one, other] of [[0, 1], [0, 2], [1, 2]] as const) {
      // Labels count as apart when they differ by 32 across, the width given to a number of two
      // characters, or by 14 down, the height of them all.
      expect(Math.abs(labels[one]!.x - labels[other]!.x) >= 32 || Math.abs(labels[one]!.y - labels[other]!.y) >= 14).toBe(true)
    }
  }
})

it('puts numbers below zero below their bars', () => {
  const { series } = drawTable('bar', [['1', '', 'Degrees'], ['2', 'January', '-3.7'], ['3', 'May', '14']]) as { series: { data: unknown[] }[] }
  expect(series[0]!.data).toEqual([{ value: '-3.7', label: { position: 'bottom' } }, '14'])
})

function drawTable(chartType: ChartType, tableData: TableData) {
  return chartOptions({ chartType, direction: 'up', tableData, themeColors: [], isLabel: true, isLegend: true }, area)
}

it('draws counts above 100 and rows without a value in a funnel', () => {
  const options = drawTable('funnel', [['1', '', 'Visitors'], ['2', 'Monday', '300'], ['3', 'Tuesday', ''], ['4', 'Friday', '1200']])
  // The largest count sets the full width instead of 100. Shares keep the table's order, since
  // sorting is left to the renderer.
  expect(options).toMatchObject({ series: { max: 1200, data: [{ value: 300 }, { value: 0 }, { value: 1200 }] } })
})

it('measures all axes of a radar chart alike', () => {
  const options = drawTable('radar', [['1', '', 'Points'], ['2', 'Reading', '1'], ['3', 'Writing', '100']])
  const { indicator } = options.radar as { indicator: { max: number }[] }
  // Both axes get the largest value of the whole table with 15% to spare, about 115.
  expect(indicator[0]!.max).toBeGreaterThan(100)
  expect(indicator[1]!.max).toBe(indicator[0]!.max)
})

it('begins the chart below a legend of several lines', () => {
  const tops = [1, 20].map((count) => {
    const names = Array.from({ length: count }, (_, index) => `Series ${index + 1}`)
    return (drawTable('bar', [['1', '', ...names], ['2', 'Monday', ...names.map(() => '5')]]).grid as { top: number }).top
  })
  // Each further line of the legend adds 24, so more than 40 takes at least two.
  expect(tops[1]! - tops[0]!).toBeGreaterThan(40)
})
