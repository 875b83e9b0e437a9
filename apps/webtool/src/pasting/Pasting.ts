import { Extension } from '@tiptap/core'
import { Fragment, type Node, type ResolvedPos, Slice } from '@tiptap/pm/model'
import { Plugin, Selection } from '@tiptap/pm/state'
import { CellSelection, isInTable, TableMap } from '@tiptap/pm/tables'
import type { EditorView } from '@tiptap/pm/view'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { readPasted } from './readPasted'

export interface PastingOptions {
  /** Brings what was read into the form of the editor's own texts. */
  shape?: (pasted: HTMLElement) => void
  /** Takes files that are dropped or pasted; without a position they go to the cursor. */
  onFiles?: (files: File[], position?: number) => void
}

/**
 * Whether none of the cells that a table would fill reaches further, and nothing is written there yet, unless chosen cells have been
 * copied. The engine fails when the table's last cell begins in an earlier row.
 */
function mayFill($from: ResolvedPos, table: Node, areChosen: boolean): boolean {
  const [given, own] = [TableMap.get(table), TableMap.get($from.node(-3))]
  const { left, top } = own.findCell($from.before(-1) - $from.start(-3))
  const [right, bottom] = [left + given.width, top + given.height]
  const cells = own.map.filter((_cell, index) => {
    const [column, row] = [index % own.width, Math.floor(index / own.width)]
    return column >= left && column < right && row >= top && row < bottom
  })
  return given.map.at(-1)! > table.content.size - table.lastChild!.nodeSize && cells.every((cell) => {
    const place = own.findCell(cell)
    return place.left >= left && place.top >= top && place.right <= right && place.bottom <= bottom && (areChosen || $from.node(-3).nodeAt(cell)!.content.size === 2)
  })
}

const isSingleCell = (table: Node): boolean => table.childCount === 1 && table.firstChild!.childCount === 1

/** A single cell is words for the line with the cursor, and a table stands in the cell. */
function asText(table: Node): Slice {
  return isSingleCell(table)
    ? Slice.maxOpen(table.firstChild!.firstChild!.content, false)
    : new Slice(Fragment.from([table, table.type.schema.nodes.paragraph!.create()]), 0, 1)
}

/** Chosen cells are copied without their table. */
function withTable(slice: Slice): Slice {
  const first = slice.content.firstChild
  return first?.type.name === 'tableRow' ? new Slice(Fragment.from(first.type.schema.nodes.table!.create(null, slice.content)), 0, 0) : slice
}

/** Chromium would go on writing above a table that was pasted before the line with the cursor. */
function renewCursor({ dom, composing }: EditorView): void {
  const selection = dom.ownerDocument.getSelection()
  if (!composing && selection?.isCollapsed && dom.contains(selection.anchorNode)) selection.collapse(selection.anchorNode, selection.anchorOffset)
}

/** What is pasted or dropped into a text comes in here, from whatever program. */
export const Pasting = Extension.create<PastingOptions>({
  name: 'pasting',
  addOptions: () => ({}),
  addProseMirrorPlugins() {
    const { shape, onFiles } = this.options
    let clipboard: DataTransfer | null = null
    /** Chat programs copy a picture as a file, beside markup that names it on their own disk. */
    let isPictureFile = false
    function open(given: DataTransfer | null): void {
      clipboard = given
      isPictureFile = false
    }
    return [new Plugin({
      view: () => ({
        update(view, before) {
          if (!clipboard || before.doc === view.state.doc) return
          clipboard = null
          renewCursor(view)
        },
      }),
      props: {
        handleDOMEvents: {
          paste: (_view, event) => open(event.clipboardData),
          drop: (_view, event) => open(event.dataTransfer),
        },
        transformPastedHTML(html) {
          const { pasted, missingPictures } = readPasted(html, () => clipboard?.getData('text/rtf') ?? '')
          isPictureFile = missingPictures > 0 && Boolean(clipboard?.files.length) && !pasted.textContent.trim()
          if (missingPictures && !isPictureFile) {
            showToast(useI18n().t('common.pictureNotPasted'), 'warning')
          }
          shape?.(pasted)
          return pasted.innerHTML
        },
        /**
         * A list takes the place of an empty line; the engine would put its first entry into it. Lines that are pasted into a list
         * become entries of their own, without the blank ones between them. A table at the end gets a line below it: who writes on
         * would do so in the next heading.
         */
        transformPasted(slice, { state }) {
          const { schema, selection: { $from, $to } } = state
          const { content, openStart, openEnd } = withTable(slice)
          const areChosen = content !== slice.content
          const endsInTable = content.lastChild?.type.name === 'table'
          // Words out of a cell bring their table along as what stood around them.
          const areWords = openStart > 3 && content.childCount === 1
          const isInCell = Boolean($from.node(-1)?.type.spec.tableRole)
          // A table alone fills the cells from this one on, a single cell only chosen ones.
          if (isInTable(state) && endsInTable && content.childCount === 1) {
            const table = content.firstChild!
            const fills = !$from.parent.isTextblock || (!isSingleCell(table) && (isInCell ? mayFill($from, table, areChosen) : areChosen || openStart))
            return fills ? slice : asText(table)
          }
          const item = $from.node(-1)
          const lines = content.content.filter(({ childCount }) => childCount)
          if (item?.type.name.endsWith('Item') && lines.length && content.childCount > 1 && content.content.every(({ type }) => type.name === 'paragraph')) {
            const entries = lines.map((line) => item.type.create(null, line))
            return new Slice(Fragment.from($from.node(-2).type.create(null, entries)), 3, 3)
          }
          const isInEmptyLine = ($from.depth === 1 || isInCell) && $from.parent.isTextblock && !$from.parent.content.size
          const start = isInEmptyLine && content.firstChild?.type.name.endsWith('List') ? 0 : openStart
          const isAtLineEnd = $to.parent.isTextblock && $to.parentOffset === $to.parent.content.size
          return endsInTable && isAtLineEnd && !areWords
            ? new Slice(content.addToEnd(schema.nodes.paragraph!.create()), start, 1)
            : new Slice(content, start, openEnd)
        },
        handlePaste(_view, { clipboardData }) {
          const files = [...clipboardData?.files ?? []]
          // Office programs put a picture of the text beside the text.
          if (!onFiles || !files.length || (clipboardData?.getData('text/html') && !isPictureFile)) return false
          onFiles(files)
          return true
        },
        handleDrop(view, event, _slice, isMoved) {
          const files = [...event.dataTransfer?.files ?? []]
          if (!onFiles || isMoved || !files.length) return false
          onFiles(files, view.posAtCoords({ left: event.clientX, top: event.clientY })?.pos)
          return true
        },
      },
      /** The engine chooses the cells that it has filled: the next letter would take the place of their words. */
      appendTransaction(transactions, before, { selection, tr }) {
        const areFilled = !(before.selection instanceof CellSelection) && selection instanceof CellSelection && transactions.some(({ docChanged }) => docChanged)
        return areFilled ? tr.setSelection(Selection.near(tr.doc.resolve(selection.$headCell.pos + selection.$headCell.nodeAfter!.nodeSize - 1), -1)) : null
      },
    })]
  },
})
