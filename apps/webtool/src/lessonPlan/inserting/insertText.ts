import type { Editor } from '@tiptap/core'
import { Fragment, Slice } from '@tiptap/pm/model'
import { type Selection, TextSelection } from '@tiptap/pm/state'
import { isInItem } from '../extensions/flatLists'

/** Puts plain text at the cursor as it is: nothing in it counts as markup. Its further lines become paragraphs. */
export function insertText(editor: Editor, text: string): void {
  const { schema } = editor
  const lines = text.trim().split(/\s*\n\s*/).filter(Boolean).map((line) => schema.nodes.paragraph!.create(null, schema.text(line)))
  editor.chain().focus().command(({ tr }) => {
    // What is chosen stays as it is, be it a card or the words that the teacher has copied: the text gets paragraphs behind it.
    if (!tr.selection.empty) {
      const behind = endOfBlock(tr.selection)
      tr.insert(behind, schema.nodes.paragraph!.create()).setSelection(TextSelection.create(tr.doc, behind + 1))
    }
    tr.replaceSelection(new Slice(Fragment.from(lines), 1, 1)).scrollIntoView()
    return true
  }).run()
}

/** Where the last chosen block ends: behind several cells their table, and behind an item its list. */
function endOfBlock({ $to, ranges }: Selection): number {
  if (ranges.length > 1 || isInItem($to)) return $to.after(-2)
  return $to.parent.inlineContent ? $to.after() : $to.pos
}
