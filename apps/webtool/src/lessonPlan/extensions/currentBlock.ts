import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import { Decoration, DecorationSet } from '@tiptap/pm/view'

/**
 * Marks the block with the cursor. The browser may skip the layout of the others while they are out of sight; in a
 * block that it has not laid out yet, such as a new one, the next letters would land in the wrong order.
 */
export const CurrentBlock = Extension.create({
  name: 'currentBlock',
  addProseMirrorPlugins: () => [new Plugin({
    props: {
      decorations({ doc, selection: { $head } }) {
        return $head.depth ? DecorationSet.create(doc, [Decoration.node($head.before(1), $head.after(1), { class: 'current-block' })]) : null
      },
    },
  })],
})
