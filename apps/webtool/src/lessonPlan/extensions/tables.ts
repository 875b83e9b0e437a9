import { Table, TableCell, TableHeader, TableRow } from '@tiptap/extension-table'
import { furtherData } from '../document/cardValue'
import { kept, parseJson } from './attribute'

const background = {
  background: {
    default: null,
    parseHTML: ({ style }: HTMLElement) => style.backgroundColor || null,
    renderHTML: (attrs: Record<string, unknown>) => (attrs.background ? { style: `background-color: ${attrs.background}` } : {}),
  },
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
  }).configure({ resizable: true }),
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...background } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...background } } }),
]
