import { Extension } from '@tiptap/core'
import { isHistoryTransaction } from '@tiptap/pm/history'
import { Fragment, type Node, Slice } from '@tiptap/pm/model'
import { AllSelection, Plugin, Selection, TextSelection } from '@tiptap/pm/state'
import { CellSelection, isInTable } from '@tiptap/pm/tables'
import { Transform } from '@tiptap/pm/transform'
import type { EditorView } from '@tiptap/pm/view'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { fillCells, mayFill } from './fillCells'
import { joinLists, listOf } from './listLines'
import { readPasted } from './readPasted'
import { eraseChosen, takePlace } from './takePlace'

export interface PastingOptions {
  /** Brings what was read into the form of the editor's own texts. */
  shape?: (pasted: HTMLElement) => void
  /** Takes files that are dropped or pasted; without a position they go to the cursor. */
  onFiles?: (files: File[], position?: number) => void
}

const isSingleCell = (table: Node): boolean => table.childCount === 1 && table.firstChild!.childCount === 1

/** A single cell is words for the line with the cursor, and a table stands in the cell. */
function asText(table: Node): Slice {
  return isSingleCell(table)
    ? Slice.maxOpen(table.firstChild!.firstChild!.content, false)
    : new Slice(Fragment.from([table, table.type.schema.nodes.paragraph!.create()]), 0, 1)
}

/** Chosen cells are copied without their table, and words out of a cell with it, as what stood around them. */
function readCells(slice: Slice): Slice {
  const { content, openStart, openEnd } = slice
  const first = content.firstChild
  if (first?.type.name === 'tableRow') return new Slice(Fragment.from(first.type.schema.nodes.table!.create(null, content)), 0, 0)
  const areWords = first?.type.name === 'table' && content.childCount === 1 && isSingleCell(first) && openStart > 3 && openEnd > 3
  return areWords ? new Slice(first.firstChild!.firstChild!.content, openStart - 3, openEnd - 3) : slice
}

const isOverLines = (selection: Selection): boolean => selection instanceof TextSelection && !selection.$from.sameParent(selection.$to)

/** Chromium would go on writing above a table that was pasted before the line with the cursor. */
function renewCursor({ dom, composing }: EditorView): void {
  const selection = dom.ownerDocument.getSelection()
  if (!composing && selection?.isCollapsed && dom.contains(selection.anchorNode)) selection.collapse(selection.anchorNode, selection.anchorOffset)
}

/** Chromium would leave a choice that ends at a card, and the first letter of an input method in the place of a link. */
function makeRoom({ state: { selection, tr }, dispatch }: EditorView): void {
  if (selection.empty || !(selection instanceof TextSelection || selection instanceof AllSelection)) return
  const marks = eraseChosen(tr).storedMarks?.filter(({ type }) => type.spec.inclusive !== false)
  dispatch(tr.setStoredMarks(marks ?? null))
}

/** What is pasted or dropped into a text comes in here, from whatever program. */
export const Pasting = Extension.create<PastingOptions>({
  name: 'pasting',
  addOptions: () => ({}),
  /** Who cuts or erases comes in here, by whatever key. */
  dispatchTransaction({ transaction, next }) {
    const { state } = this.editor
    // A text that comes from elsewhere may be empty, too.
    const isStep = transaction.docChanged && !isHistoryTransaction(transaction) && transaction.getMeta('addToHistory') !== false
    const isErased = isStep && isOverLines(state.selection) && transaction.doc.eq(state.tr.deleteSelection().doc)
    next(isErased ? eraseChosen(state.tr).setMeta('uiEvent', transaction.getMeta('uiEvent')).scrollIntoView() : transaction)
  },
  /** The engine can't split what is left of whole lines. */
  addKeyboardShortcuts() {
    return {
      Enter: () => isOverLines(this.editor.state.selection) && this.editor.commands.command(({ state, commands }) => {
        eraseChosen(state.tr)
        // The state of a command follows its transaction when that is asked for.
        const { $from } = state.tr.selection
        const isEntry = $from.node(-1).type.name === 'listItem'
        if ((isEntry || listOf($from.parent)) && !$from.parent.content.size) return true
        return isEntry ? commands.splitListItem('listItem') : commands.splitBlock()
      }),
    }
  },
  addProseMirrorPlugins() {
    const { shape, onFiles } = this.options
    let clipboard: DataTransfer | null = null
    /** Chat programs copy a picture as a file, beside markup that names it on their own disk. */
    let isPictureFile = false
    function open(given: DataTransfer | null): void {
      clipboard = given
      isPictureFile = false
    }
    return [new Plugin<number>({
      /** Where something was cut last. */
      state: {
        init: () => -1,
        apply: (tr, place) => (tr.getMeta('uiEvent') === 'cut' ? tr.selection.from : tr.mapping.map(place)),
      },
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
          compositionstart: makeRoom,
          /** On-screen keyboards tell of no key. What they ask for goes the way of one: the browser alone can't part and join all lines. */
          beforeinput(view, event) {
            if (event.inputType === 'insertText' && isOverLines(view.state.selection)) makeRoom(view)
            const key = {
              deleteContentBackward: { key: 'Backspace', keyCode: 8 },
              insertParagraph: { key: 'Enter' },
              insertLineBreak: { key: 'Enter', shiftKey: true },
            }[event.inputType]
            if (!key) return
            const press = new KeyboardEvent('keydown', { ...key, cancelable: true })
            view.dispatchEvent(press)
            if (press.defaultPrevented) event.preventDefault()
          },
          /** The engine would drop their Enter over chosen lines. */
          keypress: (_view, { charCode }) => charCode === 13,
        },
        transformPastedHTML(html) {
          const { pasted, missingPictures } = readPasted(html, () => clipboard?.getData('text/rtf') ?? '')
          isPictureFile = missingPictures > 0 && Boolean(clipboard?.files.length) && !pasted.textContent.trim()
          if (missingPictures && !isPictureFile) {
            showToast(useI18n().t('common.pictureNotPasted'), 'warning')
          }
          // In what was copied here, a break at the end of a line is one: elsewhere it only keeps the line open.
          for (const end of pasted.querySelector('[data-pm-slice]') ? pasted.querySelectorAll('br') : []) {
            if (!end.nextSibling && (end.previousSibling || end.parentElement?.dataset.pmSlice)) end.after(new Comment())
          }
          shape?.(pasted)
          return pasted.innerHTML
        },
        /** Plain text looks as if it were typed. The engine would give it the look of the words before it, often a bold label. */
        clipboardTextParser(text, $from, _isPlain, { state: { schema, selection, storedMarks } }) {
          const marks = storedMarks ?? (selection.empty ? null : $from.marksAcross(selection.$to)) ?? $from.marks()
          const lines = text.split(/[\r\n]+/).map((line) => schema.nodes.paragraph!.create(null, line ? schema.text(line, marks) : null))
          return new Slice(Fragment.from(lines), 1, 1)
        },
        /** A table at the end gets a line below it: who writes on would do so in the next heading. */
        transformPasted(slice, { state }) {
          const { schema, selection, selection: { $to } } = state
          const { content: cells, openStart, openEnd } = readCells(slice)
          const read = schema.topNodeType.create(null, cells)
          // What was copied here knows its lists.
          const { content } = joinLists(new Transform(read), (position) => !listOf(read.nodeAt(position))?.begins).doc
          const areChosen = slice.content.firstChild?.type.name === 'tableRow'
          const endsInTable = content.lastChild?.type.name === 'table'
          // A table alone fills the cells from this one on, a single cell only chosen ones.
          if (isInTable(state) && endsInTable && content.childCount === 1) {
            const table = content.firstChild!
            return selection instanceof CellSelection || (!isSingleCell(table) && mayFill(state, table, areChosen)) ? new Slice(content, 0, 0) : asText(table)
          }
          // A text of one line comes closed when all of it was chosen.
          if (content.childCount === 1 && content.firstChild!.isTextblock) return new Slice(content, 1, 1)
          const isAtLineEnd = $to.parent.isTextblock && $to.parentOffset === $to.parent.content.size
          return endsInTable && isAtLineEnd
            ? new Slice(content.addToEnd(schema.nodes.paragraph!.create()), openStart, 1)
            : new Slice(content, openStart, openEnd)
        },
        /** Letters take the place of lines as words from an input method do. */
        handleTextInput(view, from, to, text) {
          const { selection, tr } = view.state
          if (!isOverLines(selection) || from !== selection.from || to !== selection.to) return false
          view.dispatch(eraseChosen(tr).insertText(text).scrollIntoView())
          return true
        },
        handlePaste(view, { clipboardData }, slice) {
          const files = [...clipboardData?.files ?? []]
          // Office programs put a picture of the text beside the text.
          if (onFiles && files.length && (!clipboardData?.getData('text/html') || isPictureFile)) {
            onFiles(files)
            return true
          }
          const filled = fillCells(view.state, slice)
          const tr = filled ?? view.state.tr
          if (!filled && takePlace(tr, slice, this.getState(view.state) === view.state.selection.from) === undefined) return false
          view.dispatch(tr.scrollIntoView().setMeta('paste', true).setMeta('uiEvent', 'paste'))
          return true
        },
        handleDrop(view, event, slice, isMoved) {
          const position = view.posAtCoords({ left: event.clientX, top: event.clientY })?.pos
          const files = [...event.dataTransfer?.files ?? []]
          if (onFiles && !isMoved && files.length) {
            onFiles(files, position)
            return true
          }
          const { tr, doc, selection } = view.state
          if (position === undefined) return false
          // Who begins a new choice on chosen words drags them onto themselves. A picture may be dragged to the cursor.
          if (isMoved && !selection.empty && position >= selection.from && position <= selection.to) return true
          if (!(selection instanceof TextSelection) || !doc.resolve(position).parent.isTextblock) return false
          if (isMoved) eraseChosen(tr)
          // What is left of the last line may have moved.
          const isNear = isMoved && position > selection.to && position <= selection.$to.end()
          const place = isNear ? tr.selection.from + position - selection.to : tr.mapping.map(position)
          const start = takePlace(tr.setSelection(TextSelection.create(tr.doc, place)), slice)
          if (start === undefined) return false
          tr.setSelection(TextSelection.between(tr.doc.resolve(start), tr.selection.$to))
          view.focus()
          view.dispatch(tr.setMeta('uiEvent', 'drop'))
          return true
        },
      },
      appendTransaction(transactions, before, { selection, tr }) {
        if (!transactions.some(({ docChanged }) => docChanged)) return null
        const wereChosen = before.selection instanceof CellSelection
        // The engine leaves the cursor in the last of the cells that were cut: pasted there, they would take the place of others.
        if (wereChosen && transactions[0]!.getMeta('uiEvent') === 'cut') return tr.setSelection(before.selection.map(tr.doc, transactions[0]!.mapping))
        // Undo chooses cells again: the next letter would take the place of their words. Whatever is done to chosen cells, they stay chosen.
        if (wereChosen || !(selection instanceof CellSelection)) return null
        return tr.setSelection(Selection.near(tr.doc.resolve(selection.$headCell.pos + selection.$headCell.nodeAfter!.nodeSize - 1), -1))
      },
    })]
  },
})
