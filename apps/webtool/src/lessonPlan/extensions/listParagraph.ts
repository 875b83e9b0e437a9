import { Paragraph } from '@tiptap/extension-paragraph'
import { type DOMOutputSpec, DOMSerializer, type Node } from '@tiptap/pm/model'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'
import { countLines, deepestLevel, isOneList, type ListLine, listOf } from '../../pasting/listLines'
import { readValue, writeValue } from '../document/cardValue'
import { kept, parseJson } from './attribute'

/** The card that stands for a task's box in the stored plan. */
export interface TaskBox { id?: string; data?: object; value?: string }

export const isChecked = ({ attrs }: Node): boolean => readValue((attrs.box as TaskBox | null)?.value).checked === true

const levelOf = (text = '') => Math.min(deepestLevel, Math.max(0, Number.parseInt(text, 10) || 0))

function readLine(line: HTMLElement): ListLine | null {
  const copied = parseJson(line.dataset.listLine) as ListLine | null
  // Anybody may have written it: one of no known kind couldn't be stored, and one of an odd level would hold up the page.
  if (copied) return ['bullet', 'number', 'task'].includes(copied.kind) ? { ...copied, level: levelOf(String(copied.level)) } : null
  const item = line.closest('li')
  const list = item?.parentElement
  if (!list) return null
  const { indent, list: id, begins } = list.dataset
  return {
    kind: item.dataset.box ? 'task' : list.matches('ol') ? 'number' : 'bullet',
    level: levelOf(indent),
    id: Number(id),
    start: Number.parseInt(list.getAttribute('start') ?? '1', 10),
    ...(begins ? { begins: Number(begins) } : {}),
    ...(item.dataset.box && list.className ? { listClass: list.className } : {}),
  }
}

const beginsRightToLeft = /^[^\p{L}]*[\u0590-\u08ff\ufb1d-\ufefc]/u

/** Shows the number of each line, and names its box. Those that go on in a list right above stand close to it, on the side where it began. */
function numberLines(shown: Iterator<HTMLElement>, { children }: Node): void {
  const lines = children.map(listOf)
  const numbers = countLines(lines)
  let dir = ''
  for (const [index, node] of children.entries()) {
    const line = lines[index]
    if (!line) {
      if (!node.isTextblock) numberLines(shown, node)
      continue
    }
    const element = shown.next().value as HTMLElement
    const goesOn = isOneList(lines[index - 1], line)
    if (!goesOn) dir = beginsRightToLeft.test(node.textContent) ? 'rtl' : 'ltr'
    if (element.dir !== dir) element.dir = dir
    if (element.classList.contains('goes-on') !== goesOn) element.classList.toggle('goes-on', goesOn)
    const box = element.querySelector('input')
    const name = node.textContent || ' '
    if (box && box.ariaLabel !== name) box.ariaLabel = name
    const item = element.firstElementChild as HTMLLIElement
    if (line.kind === 'number' && item.value !== numbers[index]) item.value = numbers[index]!
  }
}

const isBox = (pressed: EventTarget | null) => (pressed as Element).matches('li[data-box] > input')

/** The engine draws lines anew without a change of the text, too: all of them when a page takes up its editor. */
const drawnAnew = new WeakSet<EditorView>()

const shownLines = new Plugin({
  view(view) {
    const update = () => {
      drawnAnew.delete(view)
      numberLines(view.dom.querySelectorAll<HTMLElement>('[data-list]').values(), view.state.doc)
    }
    update()
    return { update: (_view, { doc }) => { if (doc !== view.state.doc || drawnAnew.has(view)) update() } }
  },
  props: {
    nodeViews: {
      paragraph(node, view) {
        drawnAnew.add(view)
        // What a line shows of its list is no change of the text.
        return { ...DOMSerializer.renderSpec(document, node.type.spec.toDOM!(node)), ignoreMutation: ({ type }) => type === 'attributes' }
      },
    },
    handleDOMEvents: {
      /** Who ticks a task off while writing goes on where the cursor was. */
      mousedown(_view, event) {
        if (isBox(event.target)) event.preventDefault()
      },
      /** The press on a task's box is kept in the plan. */
      click(view, event) {
        const box = event.target as Element
        if (!isBox(box)) return false
        event.preventDefault()
        const position = view.posAtDOM(box.nextElementSibling!, 0) - 1
        const task = view.state.doc.nodeAt(position)!
        const known = task.attrs.box as TaskBox | null
        const value = writeValue({ ...readValue(known?.value), checked: !isChecked(task) })
        if (view.editable) view.dispatch(view.state.tr.setNodeAttribute(position, 'box', { ...known, value }))
        return true
      },
    },
  },
})

/** A paragraph may be a line of a list. On the page it is a list with this one entry then. */
export const ListParagraph = Paragraph.extend({
  defining: true,
  addAttributes: () => ({
    list: kept(readLine),
    box: { ...kept((element) => parseJson(element.closest<HTMLElement>('[data-box]')?.dataset.box)), keepOnSplit: false },
  }),
  parseHTML: () => [{ tag: 'p' }, { tag: 'li', getAttrs: (item) => (item.querySelector('p') ? false : null) }],
  // Where it is left to the browser to part and join lines, it does so around their text, too.
  extendNodeSchema: ({ name }) => (name === 'paragraph' ? { reparseInView: true } : {}),
  renderHTML({ node, HTMLAttributes }) {
    const text: DOMOutputSpec = ['p', HTMLAttributes, 0]
    const line = listOf(node)
    if (!line) return text
    const { kind, level, id, start, begins } = line
    const attributes = { 'data-indent': level || null, 'data-list': id, 'data-begins': begins }
    if (kind === 'number') return ['ol', { ...attributes, start }, ['li', text]]
    if (kind === 'bullet') return ['ul', attributes, ['li', text]]
    const box = ['input', { type: 'checkbox', checked: isChecked(node) ? '' : null, contenteditable: 'false' }]
    return ['ul', { ...attributes, 'data-type': 'taskList' }, ['li', { 'data-box': JSON.stringify(node.attrs.box ?? {}) }, box, text]]
  },
  addProseMirrorPlugins: () => [shownLines],
})
