/*
 * Offers a list of things to insert when "/" is typed, and hands the chosen name to the run
 * option. Whether the list may open is decided in allow, which either finds the "/" alone in its
 * paragraph or recognises the position that the shortcut left in storage.
 */
import { type Editor, Extension } from '@tiptap/core'
import { PluginKey } from '@tiptap/pm/state'
import { Suggestion } from '@tiptap/suggestion'
import { useI18n } from '../../shell/locale/LocalI18n'
import { editorPluginOptions } from '../editorPluginOptions'
import type { Choice } from './SuggestionList.vue'
import { suggestionPopup } from './suggestionPopup'

/**
 * Needs an entry for each id in the toolbar's configuration, because items reads it without a
 * check.
 */
const titles: Record<string, { label: string; icon: string }> = {
  'image-uploader': { label: 'editor.toolbar.image-uploader', icon: 'editor-image' },
  table: { label: 'editor.toolbar.table', icon: 'editor-table' },
  'custom-formula': { label: 'editor.toolbar.customFormula', icon: 'editor-formula' },
  'custom-appendix': { label: 'editor.toolbar.localAppendix', icon: 'editor-appendix' },
}

interface Options {
  /** Does what the toolbar's button of that name does. */
  run: (editor: Editor, name: string) => void
}

/** "/" in an empty paragraph offers what can be inserted; with Ctrl or Cmd it does so anywhere in the text. */
export const SlashList = Extension.create<Options, { calledAt: number | undefined }>({
  name: 'slashList',
  addOptions: () => ({ run: () => {} }),
  addStorage: () => ({ calledAt: undefined }),

  addKeyboardShortcuts() {
    return {
      'Mod-/': ({ editor }) => {
        const { from, empty } = editor.state.selection
        if (!empty) return false
        // Set before the insertion, whose transaction already makes Suggestion ask allow. With the
        // cursor at 5 the "/" takes 5 to 6, so its range begins at the stored 5.
        this.storage.calledAt = from
        return editor.commands.insertContent('/')
      },
    }
  },

  addProseMirrorPlugins() {
    const { storage, options } = this
    return [Suggestion<Choice, Choice>({
      editor: this.editor,
      pluginKey: new PluginKey('slashList'),
      char: '/',
      allowedPrefixes: null,
      // The range counts the "/" itself: "/" measures 1 and passes, "/a" measures 2 and doesn't.
      allow({ state, range }) {
        // Who writes on after the "/" means the text.
        if (range.to - range.from > 1) return false
        return range.from === storage.calledAt || state.doc.resolve(range.from).parent.textContent === '/'
      },
      items: () => {
        const { t } = useI18n()
        return editorPluginOptions.toolbar.config.map((id) => ({ id, icon: titles[id]!.icon, label: t(titles[id]!.label) }))
      },
      command: ({ editor, range, props: { id } }) => {
        // Otherwise a later "/" at the same position would open the list in the middle of a text.
        storage.calledAt = undefined
        editor.commands.deleteRange(range)
        options.run(editor, id)
      },
      render: suggestionPopup,
    })]
  },
})
