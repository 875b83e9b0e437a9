import { Extension } from '@tiptap/core'
import type { Mark } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    paintFormat: {
      /** Picks up the looks of the selected text for the next text that is selected; once more lets go of them. */
      togglePaintFormat: () => ReturnType
    }
  }
  interface Storage {
    paintFormat: { marks: readonly Mark[] | undefined }
  }
}

export const PaintFormat = Extension.create<object, { marks: readonly Mark[] | undefined }>({
  name: 'paintFormat',
  addStorage: () => ({ marks: undefined }),

  addCommands() {
    return {
      togglePaintFormat: () => ({ state }) => {
        const { $from, from, to } = state.selection
        const marks = from === to ? $from.marks() : state.doc.resolve(from + 1).marks()
        this.storage.marks = this.storage.marks ? undefined : marks.filter((mark) => mark.type.name !== 'link')
        return true
      },
    }
  },

  addProseMirrorPlugins() {
    const { storage } = this
    return [new Plugin({
      props: {
        handleDOMEvents: {
          mouseup(view) {
            // The selection is only there once the event is over.
            if (storage.marks) setTimeout(() => paint())
            function paint(): void {
              const { from, to } = view.state.selection
              const { marks } = storage
              if (!marks || from === to) return
              const tr = view.state.tr.removeMark(from, to)
              for (const mark of marks) tr.addMark(from, to, mark)
              storage.marks = undefined
              view.dispatch(tr)
            }
          },
        },
      },
    })]
  },
})
