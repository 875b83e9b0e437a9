/** Shows each cell with the first of its columns. */
export function forEachCell(table: HTMLTableElement, see: (cell: HTMLTableCellElement, column: number) => void): void {
  /** For each column, how many rows below are still taken by a merged cell. */
  const taken: number[] = []
  for (const row of table.rows) {
    let column = 0
    const skipTaken = () => { while (taken[column]! > 0) taken[column++]! -= 1 }
    for (const cell of row.cells) {
      skipTaken()
      see(cell, column)
      for (let span = 0; span < cell.colSpan; span++) taken[column++] = cell.rowSpan - 1
    }
    for (; column < taken.length; column++) if (taken[column]! > 0) taken[column]! -= 1
  }
}

/** In pixels; nothing for shares of what isn't known here. */
function widthOf(element: HTMLElement): number {
  const [, value = '0', unit = 'px'] = /^([\d.]+)(px|pt|)$/.exec(element.style.width || element.getAttribute('width') || '') ?? []
  return Math.round(Number(value) * (unit === 'pt' ? 96 / 72 : 1))
}

/** The widths of a table's columns, 0 for those that have none. Office programs write them onto the cells. */
export function columnWidths(table: HTMLTableElement): number[] {
  const columns = [...table.querySelectorAll('col')].filter((column) => column.closest('table') === table)
  if (columns.length) return columns.flatMap((column) => Array.from({ length: Number(column.getAttribute('span')) || 1 }, () => widthOf(column)))
  const widths: number[] = []
  forEachCell(table, (cell, column) => {
    if (cell.colSpan === 1) widths[column] ||= widthOf(cell)
    else for (let span = 0; span < cell.colSpan; span++) widths[column + span] ??= 0
  })
  return widths
}

/** In spreadsheets a cell may reach to the end of the sheet, thousands of columns further than anybody has written. */
export function endRows(root: HTMLElement): void {
  const mostColumns = 50
  for (const table of root.querySelectorAll('table')) {
    const reaching: { cell: HTMLTableCellElement; column: number }[] = []
    let width = 1
    forEachCell(table, (cell, column) => {
      if (cell.colSpan > mostColumns) reaching.push({ cell, column })
      else width = Math.max(width, column + cell.colSpan)
    })
    for (const { cell, column } of reaching) {
      if (column < width || cell.textContent.trim()) cell.colSpan = Math.max(1, width - column)
      else cell.remove()
    }
    for (const columns of table.querySelectorAll('col')) if (columns.span > mostColumns) columns.remove()
  }
}

/** A cell's alignment belongs to the paragraphs in it. */
export function alignCells(root: HTMLElement): void {
  for (const cell of root.querySelectorAll<HTMLTableCellElement>('td,th')) {
    const side = cell.style.textAlign || cell.align
    if (!/^(center|right|justify)$/.test(side)) continue
    cell.style.textAlign = ''
    cell.removeAttribute('align')
    let paragraphs = [...cell.children].filter((child): child is HTMLElement => child.matches('p,h1,h2,h3,h4,div'))
    if (!paragraphs.length) {
      paragraphs = [root.ownerDocument.createElement('p')]
      paragraphs[0]!.append(...cell.childNodes)
      cell.append(paragraphs[0]!)
    }
    for (const { style } of paragraphs) style.textAlign ||= side
  }
}
