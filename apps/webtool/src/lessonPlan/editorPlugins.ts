/*
 * Describes what the editor can do as a list of plugins, which pair extensions of the engine with
 * the command behind a button. A press goes through runPlugin, which finds the plugin by name and
 * hands it the editor and an optional text value; the slash list is given the same function. Most
 * commands are chained behind focus(), so that the change and the return to the text are one step.
 * Some entries lean on others: redo needs the history that the undo entry brings, and the list
 * buttons bring no extension themselves.
 */
import { type Editor, type Extensions, type Mark, markInputRule } from '@tiptap/core'
import { Blockquote } from '@tiptap/extension-blockquote'
import { Bold } from '@tiptap/extension-bold'
import { Code } from '@tiptap/extension-code'
import { Heading } from '@tiptap/extension-heading'
import { Highlight } from '@tiptap/extension-highlight'
import { Italic } from '@tiptap/extension-italic'
import { Strike } from '@tiptap/extension-strike'
import { Subscript } from '@tiptap/extension-subscript'
import { Superscript } from '@tiptap/extension-superscript'
import { TextAlign } from '@tiptap/extension-text-align'
import { BackgroundColor, Color, FontFamily, FontSize } from '@tiptap/extension-text-style'
import { Underline } from '@tiptap/extension-underline'
import { UndoRedo } from '@tiptap/extensions'
import { ColouredText } from '../pasting/ColouredText'
import { type ListLine, listOf } from '../pasting/listLines'
import { openWhenInserted } from './cards/freshCards'
import { editorPluginOptions } from './editorPluginOptions'
import { BlockFormat } from './extensions/blockFormat'
import { goBehindChosen } from './extensions/cards'
import { FlatLists } from './extensions/flatLists'
import { MarkRange } from './extensions/markRange'
import { Mention } from './extensions/mention'
import { PaintFormat } from './extensions/paintFormat'
import { PlanLink } from './extensions/planLink'
import { SlashList } from './extensions/slashList'
import { tables } from './extensions/tables'
import { insertAttachment } from './inserting/insertAttachment'
import { insertPictures } from './inserting/insertPictures'

/** One ability of the editor: what it adds to the engine, and what its button does. */
export interface EditorPlugin {
  name: string
  extensions?: Extensions
  /**
   * The value is a text for all plugins, be it a colour, a size, a heading name or a step. A
   * plugin without this method only adds extensions.
   */
  run?(editor: Editor, value?: string): void
  isActive?(editor: Editor): boolean
}

const { heading } = editorPluginOptions
const alignments = ['left', 'center', 'right', 'justify']

/** Blanks to fill in and signs of calculation are no markup: only what `typed` finds becomes a mark while somebody writes. */
const toggled = (name: string, mark: Mark, typed?: RegExp): EditorPlugin => ({
  name,
  extensions: [mark.extend({
    // Replaces the rules that the mark brings along, so without a pattern nothing typed turns into
    // it. Italic has a pattern: a word between two stars is taken at the start of a line or after
    // a blank. In 2*3*4 the first star follows a digit, so the sum stays as it is.
    addInputRules() { return typed ? [markInputRule({ find: typed, type: this.type })] : [] },
    addPasteRules: () => [],
  })],
  run: (editor) => void editor.chain().focus().toggleMark(mark.name).run(),
  isActive: (editor) => editor.isActive(mark.name),
})

const listed = (name: string, kind: ListLine['kind']): EditorPlugin => ({
  name,
  run: (editor) => void editor.chain().focus().toggleFlatList(kind).run(),
  // Looks only at the line where the selection starts. Outside lists there is no kind to compare,
  // so the button is off.
  isActive: ({ state }) => listOf(state.selection.$from.parent)?.kind === kind,
})

/** Every reader of plans takes the same list, so that all of them show the same. */
export const editorPlugins: EditorPlugin[] = [
  { name: 'redo', run: (editor) => void editor.chain().focus().redo().run() },
  { name: 'undo', extensions: [UndoRedo], run: (editor) => void editor.chain().focus().undo().run() },
  toggled('bold', Bold),
  toggled('code', Code.extend({ excludes: '' })),
  { name: 'backcolor', extensions: [BackgroundColor], run: (editor, color) => void setStyle(editor, { backgroundColor: color || null }) },
  { name: 'fontcolor', extensions: [ColouredText, Color], run: (editor, color) => void setStyle(editor, { color: color || null }) },
  { name: 'fontsize', extensions: [FontSize], run: (editor, size) => void setStyle(editor, { fontSize: size || null }) },
  toggled('italic', Italic, /(?:^|\s)(\*([^\s\d*](?:[^*]*[^\s*])?)\*)$/),
  toggled('underline', Underline),
  { name: 'hr', run: (editor) => void editor.chain().focus().insertCard('hr', {}, 'block').run() },
  listed('tasklist', 'task'),
  listed('orderedlist', 'number'),
  listed('unorderedlist', 'bullet'),
  { name: 'indent', extensions: [FlatLists, BlockFormat], run: (editor, step) => void editor.chain().focus().shiftIndent(step === '-1' ? -1 : 1).run() },
  { name: 'heading', extensions: [Heading.configure({ levels: heading.enableTypes })], run: setHeading },
  toggled('strikethrough', Strike),
  toggled('sub', Subscript),
  toggled('sup', Superscript),
  {
    name: 'alignment',
    extensions: [TextAlign.configure({ types: ['paragraph', 'heading'], alignments })],
    run: (editor, side = 'left') => void editor.chain().focus().setTextAlign(side).run(),
  },
  toggled('mark', Highlight),
  { name: 'quote', extensions: [Blockquote], run: (editor) => void editor.chain().focus().toggleBlockquote().run() },
  {
    name: 'paintformat',
    extensions: [PaintFormat],
    run: (editor) => void editor.commands.togglePaintFormat(),
    // Depends on what the extension has stored, not on the text at the cursor.
    isActive: (editor) => Boolean(editor.storage.paintFormat?.marks),
  },
  { name: 'removeformat', run: (editor) => void editor.chain().focus().unsetAllMarks().updateAttributes('paragraph', { lineHeight: null }).run() },
  { name: 'selectall', run: (editor) => void editor.chain().focus().selectAll().run() },
  { name: 'link', extensions: [PlanLink] },
  { name: 'codeblock', run: (editor) => void editor.chain().focus().insertCard('codeblock', { code: '' }, 'block').run() },
  { name: 'table', extensions: tables, run: insertTable },
  { name: 'line-height', run: (editor, height) => void editor.chain().focus().setLineHeight(height || null).run() },
  { name: 'fontfamily', extensions: [FontFamily], run: (editor, family) => void setStyle(editor, { fontFamily: family || null }) },
  { name: 'toolbar', extensions: [SlashList.configure({ run: runPlugin })] },
  { name: 'mention', extensions: [Mention] },
  { name: 'status', run: (editor, text = '') => void editor.chain().focus().insertCard('status', { text }).run() },
  { name: 'mark-range', extensions: [MarkRange] },
  { name: 'test', run: (editor) => void editor.chain().focus().insertCard('test').run() },
  { name: 'image-uploader', run: (editor) => void insertPictures(editor) },
  {
    name: 'custom-formula',
    run(editor) {
      // Has to come before the insertion: run() dispatches at once, and the view of the card may
      // be created during that call.
      openWhenInserted('custom-formula')
      editor.chain().focus().insertCard('custom-formula', {}).run()
    },
  },
  { name: 'custom-appendix', run: (editor) => void insertAttachment(editor) },
  { name: 'mind-map', run: (editor) => void editor.chain().focus().insertCard('mind-map', {}).run() },
  { name: 'image-set-card', run: (editor) => void editor.chain().focus().insertImageSet([]).run() },
]

export const pluginByName = new Map(editorPlugins.map((plugin) => [plugin.name, plugin]))

/** Does what a plugin's button does; nothing in a read-only view. */
export function runPlugin(editor: Editor, name: string, value?: string): void {
  // Unknown names and plugins without a button action are passed over silently.
  if (editor.isEditable) pluginByName.get(name)?.run?.(editor, value)
}

function setHeading(editor: Editor, name = 'p'): void {
  // 'h3' finds level 3, while 'p' finds none and becomes a paragraph outside lists. Another name,
  // such as 'h5', leaves the document as it is, because the chain is then never run.
  const level = heading.enableTypes.find((type) => `h${type}` === name)
  const chain = editor.chain().focus()
  if (level) chain.setHeading({ level }).run()
  else if (name === 'p') chain.setNode('paragraph', { list: null }).run()
}

function insertTable(editor: Editor): void {
  // All steps share one transaction. What is chosen is stepped behind first, so that the table
  // doesn't replace it, and room is made below a line of a list before the table goes in.
  editor.chain().focus().command(({ tr }) => goBehindChosen(tr)).writeBelowLine().insertTable({ rows: 3, cols: 3, withHeaderRow: false }).command(({ tr, state }) => {
    // Nobody could write on under a table that ends the plan, or that stands before a heading.
    const end = tr.selection.$from.after(1)
    // At the end of the plan there is no node, which the check below treats like a missing
    // paragraph. A line of a list is a paragraph too and has to be ruled out separately.
    const next = tr.doc.nodeAt(end)
    if (next?.type.name !== 'paragraph' || listOf(next)) tr.insert(end, state.schema.nodes.paragraph!.create())
    return true
  }).run()
}

/**
 * Tiptap merges the new value into a text style that is already there, so a new colour keeps the
 * size. Null clears a value, and a mark left without values is then removed.
 */
function setStyle(editor: Editor, style: Record<string, string | null>): boolean {
  return editor.chain().focus().setMark('textStyle', style).removeEmptyTextStyle().run()
}
