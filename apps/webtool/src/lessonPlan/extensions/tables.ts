import { TableCell, TableHeader, TableRow, TableView } from '@tiptap/extension-table'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { Plugin, Selection, TextSelection } from '@tiptap/pm/state'
import { cellAround, CellSelection } from '@tiptap/pm/tables'
import { cellBackground } from '../../pasting/cellBackground'
import { LastingTable } from '../../pasting/LastingTable'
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
    /** Who chooses by lines goes on over a whole table: the engine would begin anew with a cell. */
    handleKeyDown(view, { key, shiftKey }) {
      const { doc, tr, selection: { $anchor, $head } } = view.state
      const by = ({ ArrowUp: -1, ArrowDown: 1 } as Record<string, 1 | -1>)[key]
      if (!shiftKey || !by || !$head.parent.isTextblock || cellAround($head)) return false
      const findFrom = ($block: ResolvedPos, depth?: number) => Selection.findFrom(doc.resolve(by > 0 ? $block.after(depth) : $block.before(depth)), by, true)
      const next = findFrom($head)
      const $cell = next && cellAround(next.$head)
      const beyond = $cell && view.endOfTextblock(by > 0 ? 'down' : 'up') && findFrom($cell, -1)
      if (beyond) view.dispatch(tr.setSelection(TextSelection.create(doc, $anchor.pos, beyond.head)).scrollIntoView())
      return Boolean(beyond)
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
  LastingTable.extend({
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
    addProseMirrorPlugins() { return [choosing, ...this.parent!()] },
  }).configure({ resizable: true, View: FittingTable }),
  MirroredEdges,
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
]
