import type { Editor } from '@tiptap/core'
import { Fragment, Slice } from '@tiptap/pm/model'
import { type Selection, TextSelection } from '@tiptap/pm/state'
import { listOf } from '../../pasting/listLines'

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

/** Where the last chosen block ends: behind several cells their table, and behind a line of a list all of it. */
function endOfBlock({ $to, ranges }: Selection): number {
  if (ranges.length > 1) return $to.after(-2)
  if (!$to.parent.inlineContent) return $to.pos
  let index = $to.indexAfter(-1)
  if (listOf($to.parent)) while (listOf($to.node(-1).maybeChild(index))) index++
  return $to.posAtIndex(index, -1)
}
