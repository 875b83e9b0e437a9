/*
 * Looks for people while somebody types behind "@", and replaces what was typed with a card.
 * Suggestion hands the typed words to findPeople, the popup shows the answer, and the choice comes
 * back through command.
 */
import { logFailure } from '@teaching/failure-log'
import { Extension } from '@tiptap/core'
import { PluginKey } from '@tiptap/pm/state'
import { Suggestion } from '@tiptap/suggestion'
import { editorPluginOptions } from '../editorPluginOptions'
import type { Choice } from './SuggestionList.vue'
import { suggestionPopup } from './suggestionPopup'

/** "@" looks for people, and puts the chosen one into the text as a card. */
export const Mention = Extension.create({
  name: 'mention',
  addProseMirrorPlugins() {
    return [Suggestion<Choice, Choice>({
      editor: this.editor,
      pluginKey: new PluginKey('mention'),
      char: '@',
      // Chinese writes without blanks.
      allowedPrefixes: null,
      items: ({ query }) => findPeople(query),
      command: ({ editor, range, props: { id, label } }) => {
        // One chain makes one transaction, so a single undo brings the typed text back.
        editor.chain().focus().deleteRange(range).insertCard('mention', { key: id, name: label }).run()
      },
      render: suggestionPopup,
    })]
  },
})

/**
 * Never rejects: a failed request or an unreadable answer is logged and gives an empty list.
 */
async function findPeople(query: string): Promise<Choice[]> {
  try {
    // Encoded, "a&b" goes out as "a%26b" and stays one keyword.
    const response = await fetch(`${editorPluginOptions.mention.action}?keyword=${encodeURIComponent(query)}`)
    const { data = [] } = await response.json() as { data?: { key: string; name: string }[] }
    return data.map(({ key, name }) => ({ id: String(key), label: name }))
  } catch (error) {
    logFailure('look for people', error)
    return []
  }
}
