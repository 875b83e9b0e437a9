import { OrderedList } from '@tiptap/extension-list'

/** Pasted lines keep their numbers and letters as they are: the engine would make a list of "B. 苹果", and count it as "2.". */
export const NumberedList = OrderedList.extend({ addProseMirrorPlugins: () => [] })
