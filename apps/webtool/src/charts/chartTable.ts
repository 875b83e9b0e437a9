import { useI18n } from '../shell/locale/LocalI18n'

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

/** Values are numbers, in the digits of any script; names keep every character. */
export function cleanCell(row: number, column: number, text: string, language = document.documentElement.lang): string {
  return row < 1 || column < 2 ? text : readNumber(text, language)
}

/** As digits with a point. */
function readNumber(text: string, language: string): string {
  const written = text.replace(/\p{Cf}/gu, '').trim().replace(/\p{Nd}/gu, latinDigit)
  const hasComma = !new Intl.NumberFormat(language).format(1.5).includes('.')
  // Persian keyboards lack the sign, so that many write a slash.
  const commas = /[,،٫/]/
  // A point is one in every language, unless it only parts the thousands.
  const [whole, ...decimals] = written.split(hasComma && commas.test(written) ? commas : /[.．٫]/).map((part) => part.replace(/\D/g, ''))
  // A minus stays before a number: it is cold in winter.
  const sign = /^[-−–－].*\d/.test(written) ? '-' : ''
  return sign + whole! + (decimals.length ? `.${decimals.join('')}` : '')
}

/** Every script has its ten digits in a row, beginning with zero. */
function latinDigit(digit: string): string {
  let before = digit.codePointAt(0)!
  while (/\p{Nd}/u.test(String.fromCodePoint(before - 1))) before--
  return String((digit.codePointAt(0)! - before) % 10)
}

/** The table with one cell changed. Text in its last row or column makes room for the next one. */
export function editCell(table: TableData, row: number, column: number, text: string): TableData {
  const edited = text === '' ? table.map((cells) => [...cells]) : makeRoom(table, row, column)
  edited[row]![column] = text
  return edited
}

/** The table with what other programs give for some of their cells, from one cell on. */
export function pasteCells(table: TableData, row: number, column: number, text: string): TableData {
  const pasted = text.replace(/\r?\n$/, '').split(/\r?\n/).map((line) => line.split('\t'))
  const filled = makeRoom(table, row + pasted.length - 1, column + Math.max(...pasted.map(({ length }) => length)) - 1)
  pasted.forEach((cells, down) => cells.forEach((cell, right) => {
    filled[row + down]![column + right] = cleanCell(row + down, column + right, cell)
  }))
  return filled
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
