import { type Attributes, Extension, wrappingInputRule } from '@tiptap/core'
import { BulletList, ListItem, TaskItem, TaskList } from '@tiptap/extension-list'
import { isHistoryTransaction } from '@tiptap/pm/history'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { type EditorState, Plugin, TextSelection, type Transaction } from '@tiptap/pm/state'
import { isInTable } from '@tiptap/pm/tables'
import { Mapping } from '@tiptap/pm/transform'
import { NumberedList } from '../../pasting/NumberedList'
import { isLike, joinEqualLists, splitList } from '../../pasting/takePlace'
import { kept, parseJson } from './attribute'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    flatLists: {
      shiftListIndent: (by: 1 | -1) => ReturnType
      /** Turns the selected blocks into a list of a kind, or back, and keeps each item's level. */
      toggleFlatList: (list: 'bulletList' | 'orderedList') => ReturnType
      /** Makes paragraphs of the selected items. The list goes on counting behind them. */
      endItems: () => ReturnType
      /** Ends an empty item: it goes out by one level, at last out of the list. */
      leaveEmptyItem: () => ReturnType
      /** Goes on below the item with the cursor, where a table can stand. An empty one makes room for it. */
      writeBelowItem: () => ReturnType
      /** Joins the lines before and behind the cursor where a list ends, begins or goes on. The engine would first give a number, or take one away. */
      joinListLine: (by: 1 | -1) => ReturnType
    }
  }
}

const deepestLevel = 8
const isList = (name: string) => name.endsWith('List')
export const isInItem = ($position: ResolvedPos) => $position.depth > 2 && $position.node(-1).type.name.endsWith('Item')

/** The stored form has no nested lists: each list carries its level. */
const withLevel = {
  listIndent: {
    default: 0,
    parseHTML: (element: HTMLElement) => Math.max(0, Number.parseInt(element.dataset.indent ?? '0', 10) || 0),
    renderHTML: ({ listIndent }: Record<string, unknown>) => (listIndent ? { 'data-indent': listIndent } : {}),
  },
}

/** The number with which a list goes on counting, if it does: behind deeper lists, the last one of its own level goes on. */
function nextNumber(parent: Node, index: number, level: number): number | undefined {
  for (let before = index - 1; before >= 0; before--) {
    const { type, attrs, childCount } = parent.child(before)
    if (!isList(type.name) || attrs.listIndent < level) return undefined
    if (attrs.listIndent > level) continue
    // Right behind another list a new one has begun.
    return attrs.start && before < index - 1 ? Number(attrs.start) + childCount : undefined
  }
  return undefined
}

/** Lists that go on counting do so whatever comes and goes in those before them. */
function countOn(tr: Transaction): void {
  tr.doc.descendants((node, position, _parent, index) => {
    // Those before it may have changed just now.
    const number = node.attrs.start ? nextNumber(tr.doc.resolve(position).parent, index, node.attrs.listIndent as number) : undefined
    if (number !== undefined && number !== node.attrs.start) tr.setNodeAttribute(position, 'start', number)
    return !node.isTextblock && !isList(node.type.name)
  })
}

/** Notes and tables stand between steps: a list that went on counting over them still does when the one above changes. */
function countOverTexts(tr: Transaction, before: Node, mapping: Mapping): void {
  const start = before.content.findDiffStart(tr.doc.content)
  if (start === null) return
  let end = before.content.findDiffEnd(tr.doc.content)!.a
  before.descendants((node, position, parent, index) => {
    let above = position
    for (let place = index - 1; node.attrs.start > 1 && place >= 0; place--) {
      const list = parent!.child(place)
      above -= list.nodeSize
      if (!isLike(node, list)) continue
      if (above >= end || position <= start) break
      const here = mapping.map(position)
      const now = tr.doc.nodeAt(here)
      if (list.attrs.start + list.childCount !== node.attrs.start || !isLike(node, now) || now!.attrs.start !== node.attrs.start) break
      const [from, to] = [mapping.map(above, -1), mapping.map(above + list.nodeSize)]
      // What is no list for now may become one again.
      let number = Number(tr.doc.textBetween(from, to, '', '*') ? node.attrs.start : list.attrs.start)
      tr.doc.nodesBetween(from, here, (rest, at) => {
        // One that has come between counts when it goes on, too.
        if (isLike(node, rest) && (at < to || rest.attrs.start === number)) number = Number(rest.attrs.start) + rest.childCount
        return !rest.isTextblock
      })
      if (number !== node.attrs.start) {
        tr.setNodeAttribute(here, 'start', number)
        // Those that go on from this one follow.
        end = Math.max(end, position + node.nodeSize)
      }
      break
    }
    return !node.isTextblock && !isList(node.type.name)
  })
}

/** The lists that a choice reaches over, when it holds nothing else. */
function chosenLists({ doc, selection: { from, to } }: Transaction): { node: Node; position: number }[] {
  const lists: { node: Node; position: number }[] = []
  let hasOther = false
  doc.nodesBetween(from, to, (node, position) => {
    if (isList(node.type.name)) lists.push({ node, position })
    else hasOther ||= node.isTextblock
    return !isList(node.type.name)
  })
  return hasOther ? [] : lists
}

/** Each level is a list of its own: what is done to a choice over several is done to its part in each. */
function changeEach(state: EditorState, lists: { node: Node; position: number }[], change: () => boolean): boolean {
  const { tr } = state
  const { from, to } = tr.selection
  const steps = tr.mapping.maps.length
  const choose = (start: number, end: number) => {
    tr.setSelection(TextSelection.between(tr.doc.resolve(start), tr.doc.resolve(end)))
    // The state of a command follows its transaction when that is asked for.
    return state.tr
  }
  for (const { node, position } of lists.toReversed()) {
    choose(Math.max(from, position + 1), Math.min(to, position + node.nodeSize - 1))
    if (!change()) return false
  }
  const since = tr.mapping.slice(steps)
  choose(since.map(from), since.map(to))
  return true
}

const FlatLists = Extension.create({
  name: 'flatLists',
  priority: 1100,

  addCommands: () => ({
    /** The list splits around the items that change their level. */
    shiftListIndent: (by) => ({ state, tr, commands, dispatch }) => {
      const lists = chosenLists(tr)
      if (lists.length > 1) {
        const mayShift = lists.map(({ node }) => Number(node.attrs.listIndent) + by).every((level) => level >= 0 && level <= deepestLevel)
        return mayShift && (!dispatch || changeEach(state, lists, () => commands.shiftListIndent(by)))
      }
      const { $from, $to } = state.selection
      const depth = Array.from({ length: $from.depth + 1 }, (_, index) => $from.depth - index).find((at) => isList($from.node(at).type.name))
      if (depth === undefined || $to.depth < depth || $to.start(depth) !== $from.start(depth)) return false
      const list = $from.node(depth)
      const level = Number(list.attrs.listIndent) + by
      if (level < 0 || level > deepestLevel) return false
      if (!dispatch) return true
      const [isFirst, isLast] = [!$from.index(depth), $to.index(depth) === list.childCount - 1]
      const fromOne = list.attrs.start ? { start: 1 } : {}
      const behind = { type: list.type, attrs: { ...list.attrs, ...(by > 0 && isFirst ? {} : fromOne) } }
      if (!isLast) tr.split($to.after(depth + 1), 1, [behind])
      if (!isFirst) tr.split($from.before(depth + 1))
      const position = isFirst ? $from.before(depth) : $from.before(depth + 1) + 1
      tr.setNodeMarkup(position, undefined, { ...list.attrs, listIndent: level, ...fromOne })
      joinEqualLists(tr, position + tr.doc.nodeAt(position)!.nodeSize)
      joinEqualLists(tr, position)
      return true
    },

    toggleFlatList: (name) => ({ editor, state, tr, commands, dispatch }) => {
      const lists = chosenLists(tr)
      if (lists.length > 1) {
        const others = lists.filter(({ node }) => node.type.name !== name)
        return !dispatch || changeEach(state, others.length ? others : lists, () => commands.toggleFlatList(name))
      }
      const { $from } = state.selection
      const depth = Array.from({ length: $from.depth + 1 }, (_, at) => at).find((at) => isList($from.node(at).type.name))
      const current = depth === undefined ? undefined : $from.node(depth)
      // Another kind of list keeps its items and their level.
      if (current && depth !== undefined && current.type.name !== name && current.type.name !== 'taskList') {
        if (dispatch) tr.setNodeMarkup($from.before(depth), state.schema.nodes[name], { listIndent: current.attrs.listIndent })
        return true
      }
      return editor.isActive(name) ? commands.endItems() : commands.toggleList(name, 'listItem')
    },

    endItems: () => ({ tr, commands, dispatch }) => {
      const { $from, $to } = tr.selection
      if (!isInItem($from) || !isInItem($to) || $from.start(-2) !== $to.start(-2)) return false
      const [list, above, depth] = [$from.node(-2), $from.index(-2), $from.depth - 2]
      if (!commands.liftListItem($from.node(-1).type.name)) return false
      if (!dispatch || !list.attrs.start) return true
      const behind = tr.selection.$to.after(depth)
      if (tr.doc.nodeAt(behind)?.type === list.type) tr.setNodeAttribute(behind, 'start', Number(list.attrs.start) + above)
      return true
    },

    leaveEmptyItem: () => ({ state, commands }) => {
      const { $from, empty } = state.selection
      if (!empty || !isInItem($from) || $from.node(-1).content.size > 2) return false
      return $from.node(-2).attrs.listIndent ? commands.shiftListIndent(-1) : commands.endItems()
    },

    writeBelowItem: () => ({ state, tr, dispatch }) => {
      const { $from } = tr.selection
      if (!dispatch || !isInItem($from)) return true
      const [list, index, end] = [$from.node(-2), $from.index(-2), $from.after(-1)]
      const isEmpty = $from.node(-1).content.size === 2
      if (index < list.childCount - 1) splitList(tr, end, list, index + (isEmpty ? 0 : 1))
      tr.insert(end + 1, state.schema.nodes.paragraph!.create()).setSelection(TextSelection.create(tr.doc, end + 2))
      if (isEmpty) tr.delete(index ? $from.before(-1) : $from.before(-2), index ? end : end + 1)
      return true
    },

    joinListLine: (by) => ({ tr, commands }) => {
      const { $from, empty } = tr.selection
      const { parent, parentOffset, depth } = $from
      if (!empty || !depth || parentOffset !== (by > 0 ? parent.content.size : 0)) return false
      // The engine would take the whole deeper list along.
      if (by < 0 && isInItem($from) && !$from.index(-1) && !$from.index(-2) && $from.node(-2).attrs.listIndent) return commands.shiftListIndent(-1)
      const isBesideList = isList($from.node(-1).maybeChild($from.index(-1) + by)?.type.name ?? '')
      // An empty line above a list only goes, and an indent goes before the line.
      const mayJoin = by > 0 ? isInItem($from) || (isBesideList && parent.content.size > 0) : isBesideList && !parent.attrs.indent
      if (!mayJoin || !(by > 0 ? commands.joinTextblockForward() : commands.joinTextblockBackward())) return false
      const $joined = tr.selection.$from
      if (!isInItem($joined)) return true
      const [above, behind] = [$joined.node(-2), $joined.after(-2)]
      const next = tr.doc.resolve(behind).nodeAfter?.attrs.start as number | undefined
      if (!next || next === Number(above.attrs.start) + above.childCount) joinEqualLists(tr, behind)
      return true
    },
  }),

  addKeyboardShortcuts() {
    const shift = (by: 1 | -1) => () => {
      const { state } = this.editor
      const { $from, empty } = state.selection
      if (!this.editor.isActive('listItem') && !this.editor.isActive('taskItem')) return false
      // Behind the words of a cell Tab leads to the next one.
      const mayLeave = isInTable(state) && empty
      if (mayLeave && by > 0 && $from.parentOffset) return false
      return this.editor.commands.shiftListIndent(by) || !mayLeave
    }
    return {
      Tab: shift(1),
      'Shift-Tab': shift(-1),
      Enter: () => this.editor.commands.leaveEmptyItem(),
      Backspace: () => this.editor.commands.joinListLine(-1),
      Delete: () => this.editor.commands.joinListLine(1),
    }
  },

  addProseMirrorPlugins: () => [new Plugin({
    appendTransaction(transactions, before, { tr }) {
      // What is undone gets its numbers back by itself.
      if (!transactions.some(({ docChanged }) => docChanged) || transactions.some(isHistoryTransaction)) return null
      countOn(tr)
      countOverTexts(tr, before.doc, new Mapping(transactions.flatMap(({ mapping }) => mapping.maps)))
      return tr.docChanged ? tr : null
    },
  })],
})

export const bulletedList = [
  BulletList.extend({
    addAttributes: () => withLevel,
    // A "+" at the start of a line is a sign of calculation.
    addInputRules() { return [wrappingInputRule({ find: /^\s*[-*]\s$/, type: this.type })] },
  }),
  ListItem.extend({ content: 'paragraph+' }),
  FlatLists,
]
export const numberedList = [NumberedList.extend({ addAttributes() { return { start: (this.parent!() as Attributes).start!, ...withLevel } } })]
export const taskList = [
  TaskList.extend({ addAttributes: () => ({ ...withLevel, listClass: kept((element) => element.getAttribute('class')) }) }),
  // The label of the engine is English, and would turn Arabic lists round.
  TaskItem.extend({ addAttributes() { return { ...this.parent?.(), box: kept((element) => parseJson(element.dataset.box)) } } })
    .configure({ a11y: { checkboxLabel: ({ textContent }) => textContent || ' ' } }),
]
