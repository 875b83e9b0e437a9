import { type Attributes, Extension, wrappingInputRule } from '@tiptap/core'
import { BulletList, ListItem, OrderedList, TaskItem, TaskList } from '@tiptap/extension-list'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { type EditorState, Plugin, TextSelection, type Transaction } from '@tiptap/pm/state'
import { kept, parseJson } from './attribute'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    flatLists: {
      shiftListIndent: (by: 1 | -1) => ReturnType
      /** Turns the selected blocks into a list of a kind, or back, and keeps each item's level. */
      toggleFlatList: (list: 'bulletList' | 'orderedList') => ReturnType
      /** Ends an empty item: it goes out by one level, at last out of the list. */
      leaveEmptyItem: () => ReturnType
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

function joinEqualLists(tr: Transaction, position: number): void {
  const { nodeBefore, nodeAfter } = tr.doc.resolve(position)
  const isSame = nodeBefore && nodeBefore.type === nodeAfter?.type && nodeBefore.attrs.listIndent === nodeAfter.attrs.listIndent
  if (isSame && isList(nodeBefore.type.name)) tr.join(position)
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
      return editor.isActive(name) ? commands.liftListItem('listItem') : commands.toggleList(name, 'listItem')
    },

    leaveEmptyItem: () => ({ state, tr, commands, dispatch }) => {
      const { $from, empty } = state.selection
      if (!empty || !isInItem($from) || $from.node(-1).content.size > 2) return false
      const list = $from.node(-2)
      if (list.attrs.listIndent) return commands.shiftListIndent(-1)
      const above = $from.index(-2)
      if (!commands.liftListItem($from.node(-1).type.name)) return false
      const goesOn = list.attrs.start && above < list.childCount - 1
      if (dispatch && goesOn) tr.setNodeAttribute(tr.selection.$from.after(), 'start', Number(list.attrs.start) + above)
      return true
    },
  }),

  addKeyboardShortcuts() {
    const shift = (by: 1 | -1) => () => {
      const isInList = this.editor.isActive('listItem') || this.editor.isActive('taskItem')
      if (isInList) this.editor.commands.shiftListIndent(by)
      return isInList
    }
    return {
      Tab: shift(1),
      'Shift-Tab': shift(-1),
      Enter: () => this.editor.commands.leaveEmptyItem(),
    }
  },

  addProseMirrorPlugins: () => [new Plugin({
    appendTransaction(transactions, _before, { tr }) {
      if (!transactions.some(({ docChanged }) => docChanged)) return null
      countOn(tr)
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
export const numberedList = [OrderedList.extend({ addAttributes() { return { start: (this.parent!() as Attributes).start!, ...withLevel } } })]
export const taskList = [
  TaskList.extend({ addAttributes: () => ({ ...withLevel, listClass: kept((element) => element.getAttribute('class')) }) }),
  // The label of the engine is English, and would turn Arabic lists round.
  TaskItem.extend({ addAttributes() { return { ...this.parent?.(), box: kept((element) => parseJson(element.dataset.box)) } } })
    .configure({ a11y: { checkboxLabel: ({ textContent }) => textContent || ' ' } }),
]
