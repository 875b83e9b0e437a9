import { Table, TableCell, TableHeader, TableRow, TableView } from '@tiptap/extension-table'
import type { Node } from '@tiptap/pm/model'
import { type EditorState, Plugin, TextSelection } from '@tiptap/pm/state'
import { cellAround, CellSelection } from '@tiptap/pm/tables'
import { cellBackground } from '../../pasting/cellBackground'
import { furtherData } from '../document/cardValue'
import { storedWidths, textWidth } from '../document/storedWidths'
import { kept, parseJson } from './attribute'
import { goBehindChosen } from './cards'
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

/** Who erases on and on stops before a table, and at the end of a cell: the engine would take the table away, or go on in the next cell. */
function stopsErasing({ selection: { $from, empty } }: EditorState, by: 1 | -1): boolean {
  const { parent, parentOffset, depth } = $from
  if (!empty || !depth || !parent.isTextblock || parentOffset !== (by > 0 ? parent.content.size : 0)) return false
  const [holder, beside] = [$from.node(-1), $from.index(-1) + by]
  if (holder.maybeChild(beside)?.type.name === 'table') return parent.content.size > 0
  return by > 0 && beside === holder.childCount && Boolean(holder.type.spec.tableRole)
}

const choosing = new Plugin({
  props: {
    /** Who has chosen cells and begins anew on one of them doesn't want to carry them away. */
    handleDOMEvents: {
      dragstart({ state }, event) {
        if (!(state.selection instanceof CellSelection)) return false
        event.preventDefault()
        // The engine would stop choosing.
        event.stopPropagation()
        return true
      },
    },
    /** Three presses choose a paragraph, in a cell too: the engine would choose the cell, and what is pasted would split a merged one. */
    handleTripleClick(view, position) {
      const { doc, tr } = view.state
      const $position = doc.resolve(position)
      if (!$position.parent.isTextblock || !cellAround($position)) return false
      view.dispatch(tr.setSelection(TextSelection.create(doc, $position.start(), $position.end())))
      return true
    },
  },
})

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
    addCommands() {
      const { mergeCells, ...others } = this.parent!()
      return {
        ...others,
        // The engine chooses the merged cell: the next letter would take the place of its words.
        mergeCells: () => (given) => mergeCells!()(given) && goBehindChosen(given.tr),
      }
    },
    addKeyboardShortcuts() {
      const { Backspace, Delete, ...others } = this.parent!()
      return {
        ...others,
        Backspace: (given) => Backspace!(given) || stopsErasing(given.editor.state, -1),
        Delete: (given) => Delete!(given) || stopsErasing(given.editor.state, 1),
      }
    },
    addProseMirrorPlugins() { return [choosing, ...this.parent!()] },
  }).configure({ resizable: true, View: FittingTable }),
  MirroredEdges,
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
]
