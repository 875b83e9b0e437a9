import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'

/** Tab writes here: it indents, and leads through tables. After Escape it leaves the text, so that nobody is caught in it. */
export const LeavingKeys = Extension.create({
  name: 'leavingKeys',
  addProseMirrorPlugins() {
    let isLeaving = false
    return [new Plugin({
      props: {
        handleDOMEvents: {
          keydown(_view, { key, isComposing }) {
            // The engine leaves the key to the browser then.
            if (isLeaving && key === 'Tab') return true
            if (key !== 'Shift') isLeaving = key === 'Escape' && !isComposing
            return false
          },
          blur: () => { isLeaving = false },
        },
      },
    })]
  },
})
