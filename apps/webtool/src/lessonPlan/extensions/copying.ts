import { Extension } from '@tiptap/core'
import { DOMSerializer, Fragment, type ResolvedPos, Slice } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'
import { countLines, isOneList, listOf } from '../../pasting/listLines'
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

/** What is copied from a place on, with blanks that other programs keep and lines of lists that know their numbers. */
function copyContent(content: Fragment, $from?: ResolvedPos, depth = 0): Fragment {
  const above = $from && depth < $from.depth ? $from.node(depth).children.slice(0, $from.index(depth)) : []
  const numbers = countLines([...above, ...content.content].map(listOf)).slice(above.length)
  const areWords = $from?.parent.isTextblock && content.childCount === 1 && content.firstChild!.content.size < $from.parent.content.size
  return Fragment.from(content.content.map((node, index) => {
    if (node.isText) return node.type.schema.text(holdBlanks(node.text!), node.marks)
    // Words out of a line come without its list.
    const line = areWords ? null : listOf(node)
    const list = line && { ...line, start: numbers[index]!, begins: line.start }
    return node.type.create({ ...node.attrs, list }, copyContent(node.content, index ? undefined : $from, depth + 1), node.marks)
  }))
}

/** Other programs get the lines of a list as one, and words out of a single line without the list. */
class ListSerializer extends DOMSerializer {
  override serializeFragment(...given: Parameters<DOMSerializer['serializeFragment']>): HTMLElement | DocumentFragment {
    const page = super.serializeFragment(...given)
    const { content: children } = given[0]
    const line = given[2] || children.length > 1 ? null : listOf(children[0])
    if (line) {
      const text = page.querySelector('p')!
      text.dataset.listLine = JSON.stringify(line)
      if (line.kind === 'task') text.dataset.box = JSON.stringify(children[0]!.attrs.box ?? {})
      page.replaceChildren(text)
    }
    for (let index = children.length - 1; index > 0; index--) {
      if (!isOneList(listOf(children[index - 1]), listOf(children[index]))) continue
      ;(page.childNodes[index - 1] as Element).append(...page.childNodes[index]!.childNodes)
      page.childNodes[index]!.remove()
    }
    return page
  }
}

/** What other programs get of a plan. */
export const Copying = Extension.create({
  name: 'copying',
  // The engine has a plain text of its own.
  priority: 1000,
  addProseMirrorPlugins() {
    const { schema } = this.editor
    return [new Plugin({
      props: {
        transformCopied(slice, { state: { selection } }) {
          // Readers copy more than is chosen here.
          const $from = slice.eq(selection.content()) ? selection.$from : undefined
          return new Slice(copyContent(slice.content, $from), slice.openStart, slice.openEnd)
        },
        clipboardSerializer: new ListSerializer(DOMSerializer.nodesFromSchema(schema), DOMSerializer.marksFromSchema(schema)),
        clipboardTextSerializer: ({ content }) => writeText(content),
      },
      view(view) {
        const { ownerDocument } = view.dom
        const copy = (event: ClipboardEvent) => copyPart(view, event)
        ownerDocument.addEventListener('copy', copy)
        return { destroy: () => ownerDocument.removeEventListener('copy', copy) }
      },
    })]
  },
})
