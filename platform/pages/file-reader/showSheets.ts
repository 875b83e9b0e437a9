/*
 * Shows a workbook as one table with a button per sheet. All sheets are read at once, and choosing
 * one marks its button and fills the same table anew. The table imitates a spreadsheet, with
 * letters above the columns and numbers before the rows.
 */
import readSheets, { type Sheet } from 'read-excel-file/browser'
import type { Reader } from './main'

/** Only so many rows are worth a look here; a browser takes long over more. */
const mostRows = 2000

export const showSheets: Reader = async (file, into) => {
  const sheets = await readSheets(file)
  const table = document.createElement('table')
  // Buttons and sheets share their order; `open` relies on that to find the pressed one.
  const tabs = sheets.map((sheet) => {
    const tab = document.createElement('button')
    tab.type = 'button'
    tab.textContent = sheet.sheet
    tab.addEventListener('click', () => open(sheet))
    return tab
  })

  function open(sheet: Sheet): void {
    for (const [index, tab] of tabs.entries()) tab.setAttribute('aria-pressed', String(sheets[index] === sheet))
    fill(table, sheet)
  }

  const area = document.createElement('div')
  area.className = 'area'
  area.append(table)
  const bar = document.createElement('nav')
  bar.append(...tabs)
  into.append(area, bar)
  // The first sheet opens by itself; a workbook without sheets leaves the table empty.
  if (sheets[0]) open(sheets[0])
}

function fill(table: HTMLTableElement, { data }: Sheet): void {
  // Rows may differ in length, so the longest one sets the number of letters. The 1 gives an empty
  // sheet at least column A.
  const width = Math.max(1, ...data.map((row) => row.length))
  table.replaceChildren()
  // The empty first cell is the corner above the row numbers.
  addRow(table, 'th', ['', ...Array.from({ length: width }, (_, index) => columnName(index))])
  for (const [index, row] of data.slice(0, mostRows).entries()) {
    const line = addRow(table, 'td', row.map(textOf))
    const number = document.createElement('th')
    number.textContent = String(index + 1)
    // The number goes in front afterwards, because `addRow` makes cells of one kind and this one
    // is a heading.
    line.prepend(number)
  }
}

function addRow(table: HTMLTableElement, kind: 'th' | 'td', cells: string[]): HTMLTableRowElement {
  const row = table.insertRow()
  for (const text of cells) {
    const cell = document.createElement(kind)
    // Set as text, so markup in a cell is shown and not interpreted.
    cell.textContent = text
    row.append(cell)
  }
  return row
}

function textOf(value: unknown): string {
  // Dates keep their first ten characters, year to day in UTC. Null and undefined become empty,
  // while 0 and false are still written out.
  return value instanceof Date ? value.toISOString().slice(0, 10) : String(value ?? '')
}

/** A, B, … Z, AA, AB. */
function columnName(index: number): string {
  const letter = String.fromCharCode(65 + (index % 26))
  // Letters have no zero, hence the `- 1`: index 27 gives 27 / 26 rounded down, less 1, so 0 for
  // A, followed by B, which makes AB. Index 702 gives 26, AA, followed by A.
  return index < 26 ? letter : columnName(Math.floor(index / 26) - 1) + letter
}
