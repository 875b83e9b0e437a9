import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'

/**
 * Some browsers jump to the start of the text when it gets the focus, so the engine takes such a jump back for 200 ms.
 * After a key it is the teacher who goes there.
 */
export const CaretKeys = Extension.create({
  name: 'caretKeys',
  addProseMirrorPlugins: () => [new Plugin({
    props: {
      handleDOMEvents: {
        keydown(view) {
          const { input } = view as EditorView & { input?: { lastFocus: number } }
          if (input) input.lastFocus = 0
        },
      },
    },
  })],
})
