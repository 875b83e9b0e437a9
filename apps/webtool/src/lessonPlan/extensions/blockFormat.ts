import { Extension } from '@tiptap/core'
import { listOf } from '../../pasting/listLines'
import { lineHeights } from '../document/pasteFilter'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    blockFormat: {
      setLineHeight: (height: string | null) => ReturnType
      /** Moves the selected blocks, and the lines of lists by a level. */
      shiftIndent: (by: 1 | -1) => ReturnType
    }
  }
}

const blocks = ['paragraph', 'heading']
const indentStep = 2
const deepestIndent = 20

/** Backspace takes the indent away before it joins a paragraph to the one above. */
const IndentKeys = Extension.create({
  name: 'indentKeys',
  // Below a table the keys of tables would stop it.
  priority: 110,
  addKeyboardShortcuts: () => ({
    Backspace({ editor }) {
      const { $from, empty } = editor.state.selection
      return empty && !$from.parentOffset && Boolean($from.parent.attrs.indent) && !listOf($from.parent) && editor.commands.shiftIndent(-1)
    },
  }),
})

/** Line height and indent of paragraphs and headings. Lists and tables begin at the side where their language does. */
export const BlockFormat = Extension.create({
  name: 'blockFormat',
  // In lists and tables Tab has a meaning of its own.
  priority: 50,
  addExtensions: () => [IndentKeys],

  addGlobalAttributes: () => [{
    types: blocks,
    attributes: {
      indent: {
        default: null,
        parseHTML: ({ style }) => Number(/^([\d.]+)em$/.exec(style.textIndent)?.[1]) || null,
        renderHTML: ({ indent }) => (indent ? { style: `text-indent: ${indent}em` } : {}),
      },
      lineHeight: {
        default: null,
        parseHTML: ({ style }) => (lineHeights.includes(style.lineHeight) ? style.lineHeight : null),
        renderHTML: ({ lineHeight }) => (lineHeight ? { style: `line-height: ${lineHeight}` } : {}),
      },
    },
  }, {
    types: ['blockquote', 'table'],
    attributes: { dir: { default: null, parseHTML: () => null, renderHTML: () => ({ dir: 'auto' }) } },
  }],

  addCommands: () => ({
    setLineHeight: (lineHeight) => ({ commands }) => blocks.every((type) => commands.updateAttributes(type, { lineHeight })),
    shiftIndent: (by) => ({ commands, state, tr, dispatch }) => {
      commands.shiftListIndent(by)
      const { from, to } = state.selection
      state.doc.nodesBetween(from, to, (node, position) => {
        if (!blocks.includes(node.type.name) || listOf(node)) return
        const indent = Math.min(deepestIndent, Math.max(0, Number(node.attrs.indent ?? 0) + by * indentStep))
        if (dispatch) tr.setNodeAttribute(position, 'indent', indent || null)
      })
      return true
    },
  }),

  addKeyboardShortcuts() {
    return {
      Tab: () => this.editor.commands.shiftIndent(1),
      'Shift-Tab': () => this.editor.commands.shiftIndent(-1),
    }
  },
})
