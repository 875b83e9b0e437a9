import { Editor, type Extensions } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { HardBreak } from '@tiptap/extension-hard-break'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Text } from '@tiptap/extension-text'
import { Dropcursor, Gapcursor } from '@tiptap/extensions'
import { EditorState } from '@tiptap/pm/state'
import { Editor as VueEditor } from '@tiptap/vue-3'
import { Pasting, type PastingOptions } from '../pasting/Pasting'
import { useI18n } from '../shell/locale/LocalI18n'
import { readPlan } from './document/readPlan'
import { shapePasted } from './document/shapePasted'
import { editorPlugins } from './editorPlugins'
import { CaretKeys } from './extensions/caretKeys'
import { CardBlock, CardInline } from './extensions/cards'
import { Copying } from './extensions/copying'
import { CurrentBlock } from './extensions/currentBlock'
import { LeavingKeys } from './extensions/leavingKeys'

export function planExtensions({ onFiles }: PastingOptions = {}): Extensions {
  return [
    Document,
    Text,
    Paragraph.extend({ defining: true }),
    HardBreak,
    Gapcursor,
    Dropcursor,
    ...editorPlugins.flatMap(({ extensions = [] }) => extensions),
    CardInline,
    CardBlock,
    CaretKeys,
    LeavingKeys,
    CurrentBlock,
    Copying,
    Pasting.configure({ shape: shapePasted, onFiles }),
  ]
}

/** The editing surface, or with `editable` off the read-only view that every reader of plans shows. */
export function createPlanEditor({ editable, onFiles }: { editable: boolean } & PastingOptions): VueEditor {
  return new VueEditor({
    editable,
    extensions: planExtensions({ onFiles }),
    editorProps: { attributes: editable ? { 'role': 'textbox', 'aria-multiline': 'true', 'aria-label': useI18n().t('editor.plan.text') } : { role: 'document' } },
  })
}

/** Shows a stored plan. It begins a history of its own: nobody can undo the opening. */
export function openPlan(editor: Editor, parsingContent: string): void {
  const document = readPlan(parsingContent, editor.schema)
  editor.view.updateState(EditorState.create({ doc: document, plugins: editor.state.plugins }))
  // The toolbar looks anew after each step only.
  editor.view.dispatch(editor.state.tr)
}

/** Puts another text in place of the whole document; the teacher can take it back. */
export function replacePlan(editor: Editor, parsingContent: string): void {
  const { tr, doc, schema } = editor.state
  editor.view.dispatch(tr.replaceWith(0, doc.content.size, readPlan(parsingContent, schema).content))
}
