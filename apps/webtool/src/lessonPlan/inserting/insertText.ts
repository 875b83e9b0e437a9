import type { Editor } from '@tiptap/core'
import { Fragment, Slice } from '@tiptap/pm/model'
import { Selection } from '@tiptap/pm/state'

/** Puts plain text at the cursor as it is: nothing in it counts as markup. Its further lines become paragraphs. */
export function insertText(editor: Editor, text: string): void {
  const { schema } = editor
  const lines = text.trim().split(/\s*\n\s*/).filter(Boolean).map((line) => schema.nodes.paragraph!.create(null, schema.text(line)))
  editor.chain().focus().command(({ tr }) => {
    // What is chosen keeps its place, be it a card or the words that the teacher has copied: the text comes behind it.
    if (!tr.selection.empty) tr.setSelection(Selection.near(tr.doc.resolve(tr.selection.to)))
    tr.replaceSelection(new Slice(Fragment.from(lines), 1, 1)).scrollIntoView()
    return true
  }).run()
}
