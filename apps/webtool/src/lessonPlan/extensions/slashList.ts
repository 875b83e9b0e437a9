import { Extension } from '@tiptap/core'
import { PluginKey } from '@tiptap/pm/state'
import { Suggestion } from '@tiptap/suggestion'
import { useI18n } from '../../shell/locale/LocalI18n'
import { editorPluginOptions } from '../editorPluginOptions'
import { runPlugin } from '../editorPlugins'
import type { Choice } from './SuggestionList.vue'
import { suggestionPopup } from './suggestionPopup'

const titles: Record<string, { label: string; icon: string }> = {
  'image-uploader': { label: '图片', icon: 'editor-image' },
  table: { label: '表格', icon: 'editor-table' },
  'custom-formula': { label: 'editor.toolbar.customFormula', icon: 'editor-formula' },
  'custom-appendix': { label: 'editor.toolbar.localAppendix', icon: 'editor-appendix' },
}

/** "/" in an empty paragraph offers what can be inserted. */
export const SlashList = Extension.create({
  name: 'slashList',
  addProseMirrorPlugins() {
    return [Suggestion<Choice, Choice>({
      editor: this.editor,
      pluginKey: new PluginKey('slashList'),
      char: '/',
      startOfLine: true,
      allow: ({ state, range }) => state.doc.resolve(range.from).parent.textContent.startsWith('/'),
      items: () => {
        const { t } = useI18n()
        return editorPluginOptions.toolbar.config.map((id) => ({ id, icon: titles[id]!.icon, label: t(titles[id]!.label) }))
      },
      command: ({ editor, range, props: { id } }) => {
        editor.commands.deleteRange(range)
        runPlugin(editor, id)
      },
      render: suggestionPopup,
    })]
  },
})
