import { OrderedList } from '@tiptap/extension-list'

export const NumberedList = OrderedList.extend({
  /** Pasted lines keep their numbers and letters as they are: the engine would make a list of "B. 苹果", and count it as "2.". */
  addProseMirrorPlugins: () => [],
  addKeyboardShortcuts() {
    return {
      ...this.parent?.(),
      /** A line below a list joins it at once: the engine would give it a number first. */
      Backspace: () => {
        const { doc, selection: { $from, empty } } = this.editor.state
        const isBelowList = empty && $from.depth === 1 && !$from.parentOffset && doc.maybeChild($from.index(0) - 1)?.type.name.endsWith('List')
        // The first step also joins the list that goes on below.
        if (isBelowList) this.editor.chain().joinBackward().joinTextblockBackward().run()
        return Boolean(isBelowList)
      },
    }
  },
})
