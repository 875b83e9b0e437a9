import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import { showToast } from '../../shell/utils/showToast'
import { takeLocalPictures } from '../document/localPictures'
import { normalise } from '../document/normalise'
import { filterPasted } from '../document/pasteFilter'
import { engineTexts } from '../engineTexts'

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
    let clipboard: DataTransfer | null = null
    /** Chat programs copy a picture as a file, beside markup that names it on their own disk. */
    let isPictureFile = false
    return [new Plugin({
      props: {
        handleDOMEvents: {
          paste(_view, event) {
            clipboard = event.clipboardData
            isPictureFile = false
          },
        },
        transformPastedHTML(html) {
          const { body } = new DOMParser().parseFromString(html, 'text/html')
          const missing = takeLocalPictures(body, () => clipboard?.getData('text/rtf') ?? '')
          isPictureFile = missing > 0 && Boolean(clipboard?.files.length) && !body.textContent?.trim()
          if (missing && !isPictureFile) showToast(engineTexts.pictureNotPasted, 'warning')
          normalise(body)
          filterPasted(body)
          return body.innerHTML
        },
        handlePaste(_view, { clipboardData }) {
          const files = [...clipboardData?.files ?? []]
          // Office programs put a picture of the text beside the text.
          if (!onFiles || !files.length || (clipboardData?.getData('text/html') && !isPictureFile)) return false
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
