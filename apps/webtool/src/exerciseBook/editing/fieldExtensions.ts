import { Bold } from '@tiptap/extension-bold'
import { Document } from '@tiptap/extension-document'
import { HardBreak } from '@tiptap/extension-hard-break'
import { Image } from '@tiptap/extension-image'
import { Italic } from '@tiptap/extension-italic'
import { BulletList, ListItem } from '@tiptap/extension-list'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Subscript } from '@tiptap/extension-subscript'
import { Superscript } from '@tiptap/extension-superscript'
import { TableCell, TableHeader, TableRow } from '@tiptap/extension-table'
import { Text } from '@tiptap/extension-text'
import { TextAlign } from '@tiptap/extension-text-align'
import { BackgroundColor, Color } from '@tiptap/extension-text-style'
import { Underline } from '@tiptap/extension-underline'
import { Gapcursor, Placeholder, UndoRedo } from '@tiptap/extensions'
import { cellBackground } from '../../pasting/cellBackground'
import { ColouredText } from '../../pasting/ColouredText'
import { LastingTable } from '../../pasting/LastingTable'
import { writeBehindObjects } from '../../pasting/writeBehindObjects'
import { NumberedList } from './NumberedList'

/** A picture shows at once, and carries the id of its upload until it has its place in the storage. */
const Picture = Image.extend({
  addAttributes() {
    return {
      ...this.parent?.(),
      uploadId: { default: null, parseHTML: () => null, renderHTML: ({ uploadId }) => (uploadId ? { 'data-uploading': '' } : {}) },
    }
  },
  addProseMirrorPlugins: () => [writeBehindObjects],
}).configure({ inline: true, allowBase64: true })

/** A break alone in its paragraph gives it a height, as in a browser, and is no second line. */
const LineBreak = HardBreak.extend({
  parseHTML: () => [{ tag: 'br', getAttrs: ({ parentNode }) => (parentNode?.nodeName === 'P' && parentNode.childNodes.length === 1 ? false : null) }],
})

/** What a question's text may hold. Tables and lists come from elsewhere, and survive a change of the text. */
export const fieldExtensions = [
  Document,
  Text,
  Paragraph,
  LineBreak,
  Bold,
  Italic,
  Superscript,
  Subscript,
  Underline,
  ColouredText,
  Color,
  BackgroundColor,
  TextAlign.configure({ types: ['paragraph'] }),
  BulletList,
  NumberedList,
  ListItem,
  LastingTable,
  TableRow,
  TableCell.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  TableHeader.extend({ addAttributes() { return { ...this.parent?.(), ...cellBackground } } }),
  Picture,
  UndoRedo,
  Gapcursor,
  Placeholder.configure({ placeholder: '请输入内容...' }),
]
