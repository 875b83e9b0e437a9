import { Extension } from '@tiptap/core'
import { Fragment, Slice } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'
import { holdBlanks } from '../document/holdBlanks'
import { writeText } from '../document/writeText'

/**
 * Readers often choose the whole page, from above the plan on. The browser would copy it without formulas and pictures,
 * so what is chosen of the plan is copied alone.
 */
function copyPart(view: EditorView, event: ClipboardEvent): void {
  const selection = view.dom.ownerDocument.getSelection()
  if (event.defaultPrevented || !event.clipboardData || !selection || selection.isCollapsed) return
  const range = selection.getRangeAt(0)
  if (!range.intersectsNode(view.dom)) return
  const { doc } = view.state
  const find = (node: Node, offset: number, outside: number) => (view.dom.contains(node) ? view.posAtDOM(node, offset) : outside)
  const start = find(range.startContainer, range.startOffset, 0)
  const end = find(range.endContainer, range.endOffset, doc.content.size)
  // Who chooses what stands above the plan often ends before its first letter.
  if (!doc.textBetween(start, end, '', 'card')) return
  const { dom, text } = view.serializeForClipboard(doc.slice(start, end))
  event.clipboardData.setData('text/html', dom.innerHTML)
  event.clipboardData.setData('text/plain', text)
  event.preventDefault()
}

const holdAllBlanks = (content: Fragment): Fragment => Fragment.fromArray(content.content.map((node) => (node.isText
  ? node.type.schema.text(holdBlanks(node.text!), node.marks)
  : node.copy(holdAllBlanks(node.content)))))

/** What other programs get of a plan. */
export const Copying = Extension.create({
  name: 'copying',
  // The engine has a plain text of its own.
  priority: 1000,
  addProseMirrorPlugins: () => [new Plugin({
    props: {
      transformCopied: ({ content, openStart, openEnd }) => new Slice(holdAllBlanks(content), openStart, openEnd),
      clipboardTextSerializer: ({ content }) => writeText(content),
    },
    view(view) {
      const { ownerDocument } = view.dom
      const copy = (event: ClipboardEvent) => copyPart(view, event)
      ownerDocument.addEventListener('copy', copy)
      return { destroy: () => ownerDocument.removeEventListener('copy', copy) }
    },
  })],
})
