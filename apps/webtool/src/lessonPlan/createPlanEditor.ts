import { Editor, type Extensions } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { HardBreak } from '@tiptap/extension-hard-break'
import { Text } from '@tiptap/extension-text'
import { Dropcursor, Gapcursor } from '@tiptap/extensions'
import type { Node } from '@tiptap/pm/model'
import { EditorState, Selection } from '@tiptap/pm/state'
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
import { ListParagraph } from './extensions/listParagraph'

export function planExtensions({ onFiles }: PastingOptions = {}): Extensions {
  return [
    Document,
    Text,
    ListParagraph,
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

/** Where a place in a text lies in a newer one. Who has pressed behind the last word writes on behind those that have followed. */
function findPlace(place: number, before: Node, after: Node): number {
  const start = before.content.findDiffStart(after.content)
  if (start === null) return place
  const { a, b } = before.content.findDiffEnd(after.content)!
  // What comes twice is found from both sides.
  const end = a + Math.max(0, start - Math.min(a, b))
  if (place >= end) return place + b - a
  if (place <= start) return place
  // Between two changes its block may be as it was.
  const $place = before.resolve(place)
  const index = $place.index(0)
  let found = start
  after.forEach((block, position) => { if (block.eq(before.child(index))) found = position + place - $place.posAtIndex(index, 0) })
  return found
}

/** Lists get new ids whenever a plan is read: they can't tell what has changed. */
const withoutLists = (doc: Node): Node => doc.type.schema.nodeFromJSON(JSON.parse(JSON.stringify(doc), (name, value: unknown) => (name === 'list' ? null : value)))

/**
 * Shows a stored plan. It begins a history of its own: nobody can undo the opening. The press that brings a window to the
 * front may have gone into the text before a newer one comes: its cursor stays in place.
 */
export function openPlan(editor: Editor, parsingContent: string): void {
  const document = readPlan(parsingContent, editor.schema)
  const { doc, selection, plugins } = editor.state
  const place = editor.view.hasFocus() ? findPlace(selection.head, withoutLists(doc), withoutLists(document)) : 0
  editor.view.updateState(EditorState.create({ doc: document, plugins, selection: Selection.near(document.resolve(place)) }))
  // The toolbar looks anew after each step only.
  editor.view.dispatch(editor.state.tr)
}

/** Puts another text in place of the whole document; the teacher can take it back. */
export function replacePlan(editor: Editor, parsingContent: string): void {
  const { tr, doc, schema } = editor.state
  editor.view.dispatch(tr.replaceWith(0, doc.content.size, readPlan(parsingContent, schema).content))
}
