import { Table, TableCell, TableHeader, TableRow, TableView } from '@tiptap/extension-table'
import type { Node } from '@tiptap/pm/model'
import { cellBackground } from '../../pasting/cellBackground'
import { furtherData } from '../document/cardValue'
import { kept, parseJson } from './attribute'

const textWidth = 700
/** What a column without a width gets at least beside wide ones. */
const leastWidth = 60

/** Shows the columns' widths as shares of the text's width where they don't fit into it: paper would cut them off. */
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
    const columns = [...this.colgroup.children] as HTMLElement[]
    const widths = columns.map(({ style }) => Number.parseFloat(style.width) || leastWidth)
    const total = widths.reduce((sum, width) => sum + width, 0)
    if (total <= textWidth) return
    columns.forEach(({ style }, index) => { style.width = `${(widths[index]! / total) * 100}%` })
    this.table.style.width = '100%'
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
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
]
