import { OrderedList } from '@tiptap/extension-list'
import { isList } from '../../pasting/takePlace'

export const NumberedList = OrderedList.extend({
  /** Pasted lines keep their numbers and letters as they are: the engine would make a list of "B. 苹果", and count it as "2.". */
  addProseMirrorPlugins: () => [],
  addKeyboardShortcuts() {
    return {
      ...this.parent?.(),
      /** A line below a list joins it at once: the engine would give it a number first. */
      Backspace: () => {
        const { doc, selection: { $from, empty } } = this.editor.state
        const above = doc.maybeChild($from.index(0) - 1)
        if (!empty || $from.depth !== 1 || $from.parentOffset || !above || !isList(above)) return false
        // The first step also joins the list that goes on below.
        this.editor.chain().joinBackward().joinTextblockBackward().run()
        return true
      },
    }
  },
})
