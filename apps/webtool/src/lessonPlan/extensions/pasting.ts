import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import { normalise } from '../document/normalise'
import { filterPasted } from '../document/pasteFilter'

export interface PastingOptions {
  /** Takes files that are dropped or pasted; without a position they go to the cursor. */
  onFiles?: (files: File[], position?: number) => void
}

/** Foreign markup comes in through the same reader as plans, with its looks cut down to what the toolbar offers. */
export const Pasting = Extension.create<PastingOptions>({
  name: 'pasting',
  addOptions: () => ({}),
  addProseMirrorPlugins() {
    const { onFiles } = this.options
    return [new Plugin({
      props: {
        transformPastedHTML(html) {
          const body = normalise(new DOMParser().parseFromString(html, 'text/html').body)
          filterPasted(body)
          return body.innerHTML
        },
        handlePaste(_view, { clipboardData }) {
          const files = [...clipboardData?.files ?? []]
          // Office programs put a picture of the text beside the text.
          if (!onFiles || !files.length || clipboardData?.getData('text/html')) return false
          onFiles(files)
          return true
        },
        handleDrop(view, event, _slice, isMoved) {
          const files = [...event.dataTransfer?.files ?? []]
          if (!onFiles || isMoved || !files.length) return false
          onFiles(files, view.posAtCoords({ left: event.clientX, top: event.clientY })?.pos)
          return true
        },
      },
    })]
  },
})
