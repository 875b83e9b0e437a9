import { NodeSelection, Plugin, TextSelection } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'

/** What is written next stands behind a chosen picture or card, not in its place. */
function writeBehind({ state: { selection, tr, schema }, dispatch }: EditorView): void {
  if (!(selection instanceof NodeSelection) || !selection.node.isAtom) return
  const { to, node } = selection
  if (node.isBlock) tr.insert(to, schema.nodes.paragraph!.create())
  dispatch(tr.setSelection(TextSelection.create(tr.doc, node.isBlock ? to + 1 : to)))
}

export const writeBehindObjects = new Plugin({
  props: {
    /** A double press chooses the object as a single one does: the browser would choose the word beside it. */
    handleDoubleClickOn({ state, dispatch }, _position, node, start) {
      if (!node.isAtom || !NodeSelection.isSelectable(node)) return false
      dispatch(state.tr.setSelection(NodeSelection.create(state.doc, start)))
      return true
    },
    handleDOMEvents: {
      keydown(view, { key, keyCode, ctrlKey, metaKey }) {
        // Input methods begin here: if the cursor moved any later, their first letter would stay in the text.
        const isComposed = keyCode === 229
        // Below a block card Enter makes a line by itself.
        const isNewLine = key === 'Enter' && view.state.selection.$from.parent.isTextblock
        if (isComposed || isNewLine || (key.length === 1 && !ctrlKey && !metaKey)) writeBehind(view)
      },
      // What is chosen from a list, written by hand or spoken comes without a key of its own.
      compositionstart: writeBehind,
      beforeinput: (view, { inputType }) => { if (inputType === 'insertText') writeBehind(view) },
    },
  },
})
