import { Extension, InputRule } from '@tiptap/core'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { TextSelection, type Transaction } from '@tiptap/pm/state'
import { isInTable } from '@tiptap/pm/tables'
import { countLines, deepestLevel, findList, isAlike, isOneList, joinLists, type ListLine, listOf, newListId } from '../../pasting/listLines'
import { writeValue } from '../document/cardValue'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    flatLists: {
      /** Moves the chosen lines of lists by a level, if all of them can go there. */
      shiftListIndent: (by: 1 | -1) => ReturnType
      /** Makes a list of the chosen lines, or texts of those that are one. A list that is another changes as a whole. */
      toggleFlatList: (kind: ListLine['kind']) => ReturnType
      /** Ends an empty line: it goes out by one level, at last out of the list. */
      leaveEmptyLine: () => ReturnType
      /** Begins the next task, which isn't done yet. */
      splitTask: () => ReturnType
      /** Goes on below the line with the cursor, where a table can stand. An empty one makes room for it. */
      writeBelowLine: () => ReturnType
      /** Takes the line with the cursor out by a level or out of the list, or makes it a further line of the one above. */
      takeLineBack: () => ReturnType
    }
  }
}

interface Block { node: Node; position: number; line: ListLine | null }

/** The chosen texts, or all lines of the lists that these are in. */
function chosenBlocks({ doc, selection }: Transaction, areWhole = false): Block[] {
  const blocks: Block[] = []
  for (const { $from, $to } of selection.ranges) {
    const [from, to] = areWhole ? [edgeOfList($from, -1), edgeOfList($to, 1)] : [$from.pos, $to.pos]
    doc.nodesBetween(from, to, (node, position) => { if (node.isTextblock) blocks.push({ node, position, line: listOf(node) }) })
  }
  return blocks
}

/** Where the list begins or ends that the line at a place is a part of. */
function edgeOfList($place: ResolvedPos, by: 1 | -1): number {
  if (!$place.parent.isTextblock) return $place.pos
  const holder = $place.node(-1)
  let index = $place.index(-1)
  while (isOneList(listOf(holder.maybeChild(index + by)), listOf(holder.child(index)))) index += by
  return $place.posAtIndex(index, -1) + 1
}

/** A list begins when somebody writes how it does. */
const typed = (find: RegExp, kind: ListLine['kind']) => new InputRule({
  find,
  handler: ({ state: { tr, doc }, range: { from, to }, match }) => {
    const $from = doc.resolve(from)
    if ($from.parent.type.name !== 'paragraph' || listOf($from.parent)) return null
    const line: ListLine = { kind, level: 0, id: newListId(), start: Number(match[1]) || 1 }
    const lines = $from.node(-1).children.map(listOf)
    const below = $from.index(-1) + 1
    // Who writes another number than the lists around would give begins a new one.
    const isOther = kind === 'number' && !(isAlike(lines[below], line) && countLines(lines)[below] === line.start)
    tr.delete(from, to).setNodeAttribute(from - 1, 'list', line)
    const { id, start } = findList(tr.doc.resolve(from - 1), (position) => position === from - 1 || isOther || (kind === 'number' && position < from))
    tr.setNodeAttribute(from - 1, 'list', { ...line, id, start })
    if (match[1] === 'x') tr.setNodeAttribute(from - 1, 'box', { value: writeValue({ checked: true }) })
    return undefined
  },
})

/** Lists are lines beside the others, each with a level of its own: nothing has to be split, joined or counted anew. */
export const FlatLists = Extension.create({
  name: 'flatLists',
  priority: 1100,

  addCommands: () => ({
    shiftListIndent: (by) => ({ tr, dispatch }) => {
      const lines = chosenBlocks(tr).flatMap(({ position, line }) => (line ? [{ position, line }] : []))
      if (!lines.length || lines.some(({ line }) => line.level + by < 0 || line.level + by > deepestLevel)) return false
      if (dispatch) for (const { position, line } of lines) tr.setNodeAttribute(position, 'list', { ...line, level: line.level + by })
      return true
    },

    toggleFlatList: (kind) => ({ state, tr, dispatch }) => {
      if (!dispatch) return true
      const chosen = chosenBlocks(tr)
      const isEnded = chosen.every(({ line }) => line?.kind === kind)
      const changed = isEnded ? chosen : chosenBlocks(tr, true).filter(({ line }) => line?.kind !== kind)
      const { id, start } = changed.find(({ line }) => line)?.line ?? { id: newListId(), start: 1 }
      for (const { node, position, line } of changed) {
        tr.setNodeMarkup(position, state.schema.nodes.paragraph, { ...node.attrs, list: isEnded ? null : { level: line?.level ?? 0, kind, id, start } })
      }
      const places = new Set(changed.map(({ position }) => position))
      if (!isEnded) joinLists(tr, (position) => places.has(position))
      return true
    },

    leaveEmptyLine: () => ({ tr, commands }) => {
      const { $from: { parent }, empty } = tr.selection
      return empty && Boolean(listOf(parent)) && !parent.content.size && (commands.shiftListIndent(-1) || commands.updateAttributes('paragraph', { list: null }))
    },

    splitTask: () => ({ tr, commands }) => {
      const { $from } = tr.selection
      if (!$from.parent.attrs.box || !commands.splitBlock()) return false
      tr.setNodeAttribute($from.parentOffset ? tr.selection.$from.before() : $from.before(), 'box', null)
      return true
    },

    writeBelowLine: () => ({ state, tr, commands, dispatch }) => {
      const { $from } = tr.selection
      if (!dispatch || !listOf($from.parent)) return true
      if (!$from.parent.content.size) return commands.updateAttributes('paragraph', { list: null })
      tr.insert($from.after(), state.schema.nodes.paragraph!.create()).setSelection(TextSelection.create(tr.doc, $from.after() + 1))
      return true
    },

    takeLineBack: () => ({ state, tr, commands, dispatch }) => {
      const { $from, empty } = tr.selection
      const line = listOf($from.parent)
      if (!empty || $from.parentOffset || !line) return false
      const above = $from.node(-1).maybeChild($from.index(-1) - 1)
      if (!isOneList(listOf(above), line)) {
        // Below deeper lines the next one joins the last of them.
        if (listOf(above) && listOf(above)!.level > line.level) return false
        return commands.shiftListIndent(-1) || commands.updateAttributes('paragraph', { list: null })
      }
      if (!above!.content.size) return false
      if (dispatch) tr.join($from.before()).insert($from.before() - 1, state.schema.nodes.hardBreak!.create())
      return true
    },
  }),

  /** A "+" at the start of a line is a sign of calculation, and "1934. 10" a date. */
  addInputRules: () => [typed(/^\s*[-*]\s$/, 'bullet'), typed(/^(\d{1,3})\.\s$/, 'number'), typed(/^\s*\[([ x]?)\]\s$/, 'task')],

  addKeyboardShortcuts() {
    const shift = (by: 1 | -1) => () => {
      const { state } = this.editor
      const { $from, empty } = state.selection
      // Behind the words of a cell Tab leads to the next one.
      const isLeaving = by > 0 && empty && $from.parentOffset > 0 && isInTable(state)
      return Boolean(listOf($from.parent)) && !isLeaving && this.editor.commands.shiftListIndent(by)
    }
    return {
      Tab: shift(1),
      'Shift-Tab': shift(-1),
      Enter: () => this.editor.commands.leaveEmptyLine() || this.editor.commands.splitTask(),
      Backspace: () => this.editor.commands.undoInputRule() || this.editor.commands.takeLineBack(),
    }
  },
})
