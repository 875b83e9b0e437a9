/*
 * Keeps passing highlights as decorations in a plugin's state, beside the document. The commands
 * only leave a Change as meta on the transaction; the plugin's apply turns it into a new set, and
 * the view draws that set.
 */
import { Extension } from '@tiptap/core'
import { Plugin, PluginKey } from '@tiptap/pm/state'
import { Decoration, DecorationSet } from '@tiptap/pm/view'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    markRange: {
      /** Highlights the selection in passing. */
      previewRange: (id: string) => ReturnType
      /** Takes back one highlight, or all. */
      revokeRange: (id?: string) => ReturnType
    }
  }
}

type Change = { add: { from: number; to: number; id: string } } | { remove: string | undefined }

const key = new PluginKey<DecorationSet>('markRange')

/** Highlights that pass over the text: neither the document nor its history nor a save ever holds them. */
export const MarkRange = Extension.create({
  name: 'markRange',

  addCommands: () => ({
    previewRange: (id) => ({ tr, dispatch }) => {
      const { from, to } = tr.selection
      // A dry run such as can() comes without dispatch and must leave nothing on the transaction.
      if (dispatch) tr.setMeta(key, { add: { from, to, id } } satisfies Change)
      return true
    },
    revokeRange: (id) => ({ tr, dispatch }) => {
      if (dispatch) tr.setMeta(key, { remove: id } satisfies Change)
      return true
    },
  }),

  addProseMirrorPlugins: () => [new Plugin<DecorationSet>({
    key,
    state: {
      init: () => DecorationSet.empty,
      apply(tr, before) {
        // Runs for each transaction, so that highlights move along with the text that is edited
        // before them.
        const ranges = before.map(tr.mapping, tr.doc)
        const change = tr.getMeta(key) as Change | undefined
        if (!change) return ranges
        // Taking back all arrives as { remove: undefined }, which is still an object and so gets
        // past the check above.
        if ('add' in change) {
          const { from, to, id } = change.add
          return ranges.add(tr.doc, [Decoration.inline(from, to, { class: 'mark-range' }, { id })])
        }
        return ranges.remove(ranges.find(undefined, undefined, ({ id }) => !change.remove || change.remove === id))
      },
    },
    props: { decorations: (state) => key.getState(state) },
  })],
})
