import { Table } from '@tiptap/extension-table'
import type { EditorState } from '@tiptap/pm/state'

/** Who erases on and on stops before a table, and at the end of a cell: the engine would take the table away, or go on in the next cell. */
function stopsErasing({ selection: { $from, empty } }: EditorState, by: 1 | -1): boolean {
  const { parent, parentOffset, depth } = $from
  if (!empty || !depth || !parent.isTextblock || parentOffset !== (by > 0 ? parent.content.size : 0)) return false
  const [holder, beside] = [$from.node(-1), $from.index(-1) + by]
  if (holder.maybeChild(beside)?.type.name === 'table') return parent.content.size > 0
  return by > 0 && beside === holder.childCount && Boolean(holder.type.spec.tableRole)
}

export const LastingTable = Table.extend({
  addKeyboardShortcuts() {
    const { Backspace, ...others } = this.parent!()
    return {
      ...others,
      Backspace: (given) => Backspace!(given) || stopsErasing(given.editor.state, -1),
      // As in word processors, it empties chosen cells, also when they are all: the engine would take the table away.
      Delete: ({ editor }) => stopsErasing(editor.state, 1),
    }
  },
})
