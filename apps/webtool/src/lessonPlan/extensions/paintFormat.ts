import { Extension } from '@tiptap/core'
import type { Mark, Node } from '@tiptap/pm/model'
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
    paintFormat: Looks
  }
}

interface Looks {
  marks: readonly Mark[] | undefined
  /** It was picked up as a whole, and makes headings of whole lines. */
  heading?: Node
}

const restMs = 700
/** After two presses a third may choose the whole line. */
const thirdPressMs = 400

export const PaintFormat = Extension.create<object, Looks>({
  name: 'paintFormat',
  addStorage: () => ({ marks: undefined }),

  addCommands() {
    return {
      togglePaintFormat: () => ({ state }) => {
        const { $from, from, to } = state.selection
        const marks = from === to ? $from.marks() : state.doc.resolve(from + 1).marks()
        const isWhole = from === to || to - from === $from.parent.content.size
        this.storage.heading = isWhole && $from.parent.type.name === 'heading' ? $from.parent : undefined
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
      const { from, to, $from, $to } = view.state.selection
      const { marks, heading } = storage
      if (!marks || isGrowing || from === to) return
      const tr = view.state.tr.removeMark(from, to)
      for (const mark of marks) tr.addMark(from, to, mark)
      if (heading && !$from.parentOffset && $to.parentOffset === $to.parent.content.size) tr.setBlockType(from, to, heading.type, heading.attrs)
      storage.marks = undefined
      view.dispatch(tr)
    }

    function stopGrowing(view: EditorView, presses = 1): void {
      isGrowing = false
      // The selection is only there once the event is over.
      if (storage.marks) setTimeout(paint, presses === 2 ? thirdPressMs : 0, view)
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
            document.addEventListener('mouseup', ({ detail }) => stopGrowing(view, detail), { once: true })
          },
          keydown: (_view, { key }) => { isGrowing ||= key === 'Shift' },
          keyup: (view, { key }) => { if (key === 'Shift') stopGrowing(view) },
        },
      },
    })]
  },
})
