import { Table, TableCell, TableHeader, TableRow, TableView } from '@tiptap/extension-table'
import type { Node } from '@tiptap/pm/model'
import { cellBackground } from '../../pasting/cellBackground'
import { furtherData } from '../document/cardValue'
import { storedWidths, textWidth } from '../document/storedWidths'
import { kept, parseJson } from './attribute'
import { MirroredEdges } from './mirroredEdges'

/** What a column without a width gets at least beside wide ones. */
const leastWidth = 60

/**
 * Shows the columns' widths as shares of the table's width, which ends with the text, or with the cell that the table stands
 * in: paper would cut off the rest.
 */
class FittingTable extends TableView {
  constructor(...given: ConstructorParameters<typeof TableView>) {
    super(...given)
    this.fit()
  }

  override update(node: Node): boolean {
    const isUpdated = super.update(node)
    if (isUpdated) this.fit()
    return isUpdated
  }

  fit(): void {
    const stored = storedWidths(this.node)
    const widths = stored.map((width) => width || leastWidth)
    const total = widths.reduce((sum, width) => sum + width, 0)
    const areShares = total > textWidth || stored.every(Boolean)
    const columns = [...this.colgroup.children] as HTMLElement[]
    columns.forEach(({ style }, index) => {
      if (areShares) style.width = `${(widths[index]! / total) * 100}%`
      // The engine leaves the share of before.
      else if (!stored[index]) style.width = ''
    })
    if (!areShares) return
    this.table.style.width = total > textWidth ? '100%' : `${total}px`
    this.table.style.minWidth = ''
  }
}

/** A table is a card in the stored plan and a real table in the editor, which carries the rest of the card along. */
export const tables = [
  Table.extend({
    addAttributes() {
      return {
        ...this.parent?.(),
        id: kept((element) => element.getAttribute('data-id')),
        data: kept(furtherData),
        rest: kept((element) => parseJson(element.dataset.cardRest)),
      }
    },
  }).configure({ resizable: true, View: FittingTable }),
  MirroredEdges,
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
]
