import { useI18n } from '../shell/locale/LocalI18n'
import { readNumber } from '../ui/readNumber'

export const chartTypes = ['line', 'bar', 'pie', 'funnel', 'radar'] as const
export type ChartType = (typeof chartTypes)[number]

/** "up": one series a column; "left": one series a row. */
export type ChartDirection = 'up' | 'left'

/** Each row begins with its number and its name; the first row holds the names of the columns. */
export type TableData = (string | number)[][]

/** What the host keeps of a chart, to open it again. */
export interface ChartDataRecord {
  chartType: ChartType
  tableData: TableData
  /** From "0" to "1". */
  opacityVal: string
}

const { t } = useI18n('chart')

/** Pies and funnels show the shares of a whole: one column, and no direction. */
export function showsShares(chartType: ChartType): boolean {
  return chartType === 'pie' || chartType === 'funnel'
}

export function startTable(chartType: ChartType): TableData {
  const names = showsShares(chartType) ? [`${t('series')} 1`, ''] : [1, 2, 3].map((number) => `${t('series')} ${number}`)
  return [
    ['1', '', ...names],
    ...[1, 2, 3].map((number) => [String(number + 1), `${t('category')} ${number}`, ...names.map(() => '')]),
  ]
}

/** Values are numbers; names keep every character. */
export function cleanCell(row: number, column: number, text: string): string {
  return row < 1 || column < 2 ? text : readNumber(text)
}

/** The table with one cell changed. Text in its last row or column makes room for the next one. */
export function editCell(table: TableData, row: number, column: number, text: string): TableData {
  const edited = text === '' ? table.map((cells) => [...cells]) : makeRoom(table, row, column)
  edited[row]![column] = text
  return edited
}

/** The table with what other programs give for some of their cells, from one cell on. */
export function pasteCells(table: TableData, row: number, column: number, text: string): TableData {
  const pasted = readCells(text)
  const { top, left } = placeNames(pasted, row, column)
  const filled = makeRoom(table, top + pasted.length - 1, left + Math.max(...pasted.map(({ length }) => length)) - 1)
  pasted.forEach((cells, down) => cells.forEach((cell, right) => {
    if (top + down || left + right > 1) filled[top + down]![left + right] = cleanCell(top + down, left + right, cell)
  }))
  return filled
}

/** Sheets give lines of cells with tabs between them. Cells that hold line breaks themselves stand in quotes. */
function readCells(text: string): string[][] {
  const lines: string[][] = [[]]
  for (const [, quoted, plain, end] of text.replace(/\r?\n$/, '').matchAll(/(?:"((?:[^"]|"")*)"|([^\t\r\n]*))(\t|\r?\n|$)/g)) {
    lines.at(-1)!.push(quoted?.replace(/""/g, '"').replace(/\s*\n\s*/g, ' ') ?? plain!)
    if (end === '') break
    if (end !== '\t') lines.push([])
  }
  return lines
}

/**
 * Whole tables bring names along, in their first line and first column. These belong into the heading and the column
 * of names, also when the teacher has pressed the cell beside them: values would lose them.
 */
function placeNames(pasted: string[][], row: number, column: number): { top: number; left: number } {
  const [first = [], ...others] = pasted
  const beginWithNames = (lines: string[][]) => column === 1 || (column === 2 && haveNames(lines))
  const hasHeading = row === 1 && others.length > 0 && isHeading(first, others, beginWithNames(others))
  return { top: hasHeading ? 0 : row, left: beginWithNames(row === 0 || hasHeading ? others : pasted) ? 1 : column }
}

/** Its words, as in "Class 5a", stand nowhere below. Units do, and mostly also who was absent. */
function isHeading(first: string[], others: string[][], besideNames: boolean): boolean {
  if (besideNames && first[0] === '') return true
  const titles = first.flatMap((cell, index) => ((index > 0 || !besideNames) && cell.trim() ? { word: wordIn(cell), index } : []))
  return titles.length > 0 && titles.every(({ word, index }) => word && !others.some((cells) => wordIn(cells[index]) === word))
}

/** The letters of a cell, but not that of "1.4E+09". Ranges as "90-100" are no numbers either. */
function wordIn(cell = ''): string {
  if (/\d\s*[-–—~～]\s*\d/.test(cell)) return '-'
  return cell.replace(/\de[+-]\d+$/i, '').replace(/\P{L}/gu, '')
}

/** In their first column, such as "Ida", or "Group 1" beside plain numbers. "CHF 5" beside "CHF 7" is a value. */
function haveNames(lines: string[][]): boolean {
  const names = lines.flatMap(([name]) => name?.trim() || [])
  const areNumbered = names.every(wordIn) && lines.some(([, value = '']) => /\p{Nd}/u.test(value) && !wordIn(value))
  return names.length > 0 && (areNumbered || !names.some((name) => /\p{Nd}/u.test(name)))
}

/** A copy with a further row and column behind a cell. */
function makeRoom(table: TableData, row: number, column: number): TableData {
  const copy = table.map((cells) => [...cells, ...Array.from({ length: column + 2 - cells.length }, () => '')])
  while (copy.length < row + 2) copy.push(copy[0]!.map((_, index) => (index === 0 ? copy.length + 1 : '')))
  return copy
}

/** The letters above a column, from 0: A to Z, then AA, AB … */
export function columnLetters(index: number): string {
  return (index >= 26 ? columnLetters(Math.floor(index / 26) - 1) : '') + String.fromCodePoint(65 + (index % 26))
}

export interface NamedValues { name: string; values: string[] }

/** The table's rows and its columns, without the empty ones that wait at its ends for more. */
export function readTable(table: TableData): { rows: NamedValues[]; columns: NamedValues[] } {
  const [heading = [], ...rows] = trimEnd(table.map((cells) => cells.slice(1).map(String)), (cells) => cells.every(isEmpty))
  const width = Math.max(...[heading, ...rows].map((cells) => trimEnd(cells, isEmpty).length))
  const names = Array.from({ length: Math.max(0, width - 1) }, (_, index) => heading[index + 1] ?? '')
  return {
    rows: rows.map(([name = '', ...values]) => ({ name, values: values.slice(0, names.length) })),
    columns: names.map((name, index) => ({ name, values: rows.map((cells) => cells[index + 1] ?? '') })),
  }
}

export function hasValues({ values }: NamedValues): boolean {
  return !values.every(isEmpty)
}

function isEmpty(text: string): boolean {
  return text === ''
}

function trimEnd<Item>(list: Item[], isSpare: (item: Item) => boolean): Item[] {
  let { length } = list
  while (length > 0 && isSpare(list[length - 1]!)) length--
  return list.slice(0, length)
}
