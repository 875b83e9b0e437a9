import { columnWidths } from '../../pasting/tables'
import { writeValue } from './cardValue'
import { normalise } from './normalise'
import { filterPasted } from './pasteFilter'
import { textWidth } from './storedWidths'

/** What fills a sheet of paper elsewhere is at least that wide. */
const sheetWidth = 500

/** Makes pasted text a part of a plan, with its looks cut down to what the toolbar offers. */
export function shapePasted(pasted: HTMLElement): void {
  // Tables of a plan have the widths that their teacher gave them.
  if (!pasted.querySelector('[data-pm-slice]')) pasted.querySelectorAll('table').forEach(fitColumns)
  for (const formula of pasted.querySelectorAll<HTMLElement>('[data-latex]')) {
    const card = pasted.ownerDocument.createElement('card')
    card.setAttribute('name', 'math')
    card.setAttribute('value', writeValue({ code: formula.dataset.latex, url: '' }))
    formula.replaceWith(card)
  }
  normalise(pasted)
  filterPasted(pasted)
}

/** Gives the columns of a large table their shares of the text's width. */
function fitColumns(table: HTMLTableElement): void {
  const widths = columnWidths(table)
  const total = widths.reduce((sum, width) => sum + width, 0)
  if (total < sheetWidth || !widths.every(Boolean)) return
  table.querySelectorAll(':scope > colgroup').forEach((columns) => columns.remove())
  const group = table.ownerDocument.createElement('colgroup')
  for (const width of widths) {
    const column = table.ownerDocument.createElement('col')
    column.setAttribute('width', String(Math.round((width * textWidth) / total)))
    group.append(column)
  }
  table.prepend(group)
}
