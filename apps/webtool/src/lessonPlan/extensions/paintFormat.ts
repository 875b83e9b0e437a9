import { Extension } from '@tiptap/core'
import type { Mark } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'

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

const restMs = 700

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
    /** While a mouse button or Shift is down the selection still grows. */
    let isGrowing = false
    let timer: ReturnType<typeof setTimeout> | undefined

    function paint(view: EditorView): void {
      const { from, to } = view.state.selection
      const { marks } = storage
      if (!marks || isGrowing || from === to) return
      const tr = view.state.tr.removeMark(from, to)
      for (const mark of marks) tr.addMark(from, to, mark)
      storage.marks = undefined
      view.dispatch(tr)
    }

    function stopGrowing(view: EditorView): void {
      isGrowing = false
      // The selection is only there once the event is over.
      if (storage.marks) setTimeout(paint, 0, view)
    }

    return [new Plugin({
      view: () => ({
        update(view, before) {
          if (!storage.marks || before.selection.eq(view.state.selection)) return
          // A finger drags the ends of a selection without telling the page.
          clearTimeout(timer)
          timer = setTimeout(paint, restMs, view)
        },
        destroy: () => clearTimeout(timer),
      }),
      props: {
        handleDOMEvents: {
          mousedown(view) {
            isGrowing = true
            document.addEventListener('mouseup', () => stopGrowing(view), { once: true })
          },
          keydown: (_view, { key }) => { isGrowing ||= key === 'Shift' },
          keyup: (view, { key }) => { if (key === 'Shift') stopGrowing(view) },
        },
      },
    })]
  },
})
