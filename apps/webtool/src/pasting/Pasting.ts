import { Extension } from '@tiptap/core'
import { Slice } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { readPasted } from './readPasted'

export interface PastingOptions {
  /** Brings what was read into the form of the editor's own texts. */
  shape?: (pasted: HTMLElement) => void
  /** Takes files that are dropped or pasted; without a position they go to the cursor. */
  onFiles?: (files: File[], position?: number) => void
}

/** What is pasted or dropped into a text comes in here, from whatever program. */
export const Pasting = Extension.create<PastingOptions>({
  name: 'pasting',
  addOptions: () => ({}),
  addProseMirrorPlugins() {
    const { shape, onFiles } = this.options
    let clipboard: DataTransfer | null = null
    /** Chat programs copy a picture as a file, beside markup that names it on their own disk. */
    let isPictureFile = false
    function open(given: DataTransfer | null): void {
      clipboard = given
      isPictureFile = false
    }
    return [new Plugin({
      props: {
        handleDOMEvents: {
          paste: (_view, event) => open(event.clipboardData),
          drop: (_view, event) => open(event.dataTransfer),
        },
        transformPastedHTML(html) {
          const { pasted, missingPictures } = readPasted(html, () => clipboard?.getData('text/rtf') ?? '')
          isPictureFile = missingPictures > 0 && Boolean(clipboard?.files.length) && !pasted.textContent.trim()
          if (missingPictures && !isPictureFile) {
            showToast(useI18n().t('common.pictureNotPasted'), 'warning')
          }
          shape?.(pasted)
          return pasted.innerHTML
        },
        /**
         * A list takes the place of an empty line; the engine would put its first entry into it. A table at the end gets a line
         * below it: who writes on would do so in the next heading.
         */
        transformPasted(slice, { state: { schema, selection: { $from, $to } } }) {
          const { content, openStart, openEnd } = slice
          const endsInTable = content.lastChild?.type.name === 'table'
          const isInCell = Boolean($from.node(-1)?.type.spec.tableRole)
          // A table alone fills the cells from this one on.
          if (isInCell && endsInTable && content.childCount === 1) return slice
          const isInEmptyLine = ($from.depth === 1 || isInCell) && $from.parent.isTextblock && !$from.parent.content.size
          const start = isInEmptyLine && content.firstChild?.type.name.endsWith('List') ? 0 : openStart
          const isAtLineEnd = $to.parent.isTextblock && $to.parentOffset === $to.parent.content.size
          return endsInTable && isAtLineEnd
            ? new Slice(content.addToEnd(schema.nodes.paragraph!.create()), start, 1)
            : new Slice(content, start, openEnd)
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
