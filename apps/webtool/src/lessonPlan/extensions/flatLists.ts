import { Extension } from '@tiptap/core'
import { BulletList, ListItem, OrderedList, TaskItem, TaskList } from '@tiptap/extension-list'
import type { Node } from '@tiptap/pm/model'
import { TextSelection, type Transaction } from '@tiptap/pm/state'
import { kept, parseJson } from './attribute'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    flatLists: {
      shiftListIndent: (by: 1 | -1) => ReturnType
      /** Turns the selected blocks into a list of a kind, or back, and keeps each item's level. */
      toggleFlatList: (list: 'bulletList' | 'orderedList') => ReturnType
    }
  }
}

const deepestLevel = 8
const isList = (name: string) => name.endsWith('List')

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

/** The number with which a list at some place goes on counting: behind deeper lists, the last one of its own level does. */
function nextNumber(parent: Node, index: number, level: number): number {
  for (let before = index - 1; before >= 0; before--) {
    const { type, attrs, childCount } = parent.child(before)
    if (!isList(type.name) || attrs.listIndent < level) return 1
    if (attrs.listIndent === level) return attrs.start ? Number(attrs.start) + childCount : 1
  }
  return 1
}

const FlatLists = Extension.create({
  name: 'flatLists',
  priority: 1100,

  addCommands: () => ({
    /** The list splits around the items that change their level. */
    shiftListIndent: (by) => ({ state, tr, dispatch }) => {
      const { $from, $to, from, to } = state.selection
      const depth = Array.from({ length: $from.depth + 1 }, (_, index) => $from.depth - index).find((at) => isList($from.node(at).type.name))
      if (depth === undefined || $to.depth < depth || $to.start(depth) !== $from.start(depth)) return false
      const list = $from.node(depth)
      const [first, end] = [$from.index(depth), $to.index(depth) + 1]
      const level = Number(list.attrs.listIndent) + by
      if (level < 0 || level > deepestLevel) return false
      if (!dispatch) return true
      const isNumbered = Boolean(list.attrs.start)
      const part = (start: number, stop: number, attrs: object) =>
        (stop > start ? [list.type.create({ ...list.attrs, ...attrs }, list.children.slice(start, stop))] : [])
      const parts = [
        ...part(0, first, {}),
        ...part(first, end, { listIndent: level, ...(isNumbered && { start: nextNumber($from.node(depth - 1), $from.index(depth - 1), level) }) }),
        ...part(end, list.childCount, isNumbered ? { start: by > 0 ? Number(list.attrs.start) + first : 1 } : {}),
      ]
      const position = $from.before(depth)
      const moved = first > 0 ? 2 : 0
      tr.replaceWith(position, position + list.nodeSize, parts)
      tr.setSelection(TextSelection.create(tr.doc, from + moved, to + moved))
      joinEqualLists(tr, position + parts.reduce((size, node) => size + node.nodeSize, 0))
      joinEqualLists(tr, position)
      return true
    },

    toggleFlatList: (name) => ({ editor, state, tr, commands, dispatch }) => {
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
  }),

  addKeyboardShortcuts() {
    const shift = (by: 1 | -1) => () => {
      const isInList = this.editor.isActive('listItem') || this.editor.isActive('taskItem')
      if (isInList) this.editor.commands.shiftListIndent(by)
      return isInList
    }
    return { Tab: shift(1), 'Shift-Tab': shift(-1) }
  },
})

export const bulletedList = [BulletList.extend({ addAttributes: () => withLevel }), ListItem.extend({ content: 'paragraph+' }), FlatLists]
export const numberedList = [OrderedList.extend({ addAttributes() { return { ...this.parent?.(), ...withLevel } } })]
export const taskList = [
  TaskList.extend({ addAttributes: () => ({ ...withLevel, listClass: kept((element) => element.getAttribute('class')) }) }),
  TaskItem.extend({ addAttributes() { return { ...this.parent?.(), box: kept((element) => parseJson(element.dataset.box)) } } }),
]
