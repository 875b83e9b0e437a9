import { newListId } from '../../pasting/listLines'
import { alignCells, columnWidths, forEachCell } from '../../pasting/tables'
import { furtherData, readValue, writeValue } from './cardValue'
import { safeLink } from '../../ui/safeAddress'

const blockElements = 'p,h1,h2,h3,h4,h5,h6,ul,ol,blockquote,div,section,article,main,header,footer,aside,figure,dl,table,pre,card[type=block]'
/** What an item of a list can't hold. */
const ownBlocks = 'ul,ol,table,card[type=block]'
const activeElements = 'script,style,template,noscript,iframe,object,embed,meta,link,title,svg,math,form,input'

/**
 * Brings stored or pasted markup into the shape that the editor's schema reads. Works on an inert document:
 * nothing in it has run or loaded. What the schema doesn't know is dropped when it is read.
 */
export function normalise(root: HTMLElement): HTMLElement {
  root.querySelectorAll(activeElements).forEach((element) => element.remove())
  // What a copied card holds is for other programs.
  root.querySelectorAll('card').forEach((card) => card.replaceChildren())
  for (let card = nextTableCard(root); card; card = nextTableCard(root)) card.replaceWith(tableOfCard(card, root.ownerDocument))
  alignCells(root)
  root.querySelectorAll('table').forEach(spreadWidths)
  for (const box of [...root.querySelectorAll('div,section,pre,li blockquote')].toReversed()) {
    if (holdsBlocks(box)) box.replaceWith(...box.childNodes)
    else rename(box, 'p')
  }
  root.querySelectorAll('li h1,li h2,li h3,li h4,li h5,li h6').forEach((heading) => rename(heading, 'p'))
  // Parts of one list stay one, whatever stands between them.
  for (const list of root.querySelectorAll<HTMLElement>('ul,ol')) list.dataset.list ??= String(newListId())
  for (const list of root.querySelectorAll<HTMLElement>('ul,ol')) {
    const isOutermost = !list.parentElement?.closest('li')
    if (isOutermost && list.querySelector(ownBlocks)) list.replaceWith(...flatten(list, Number(list.dataset.indent ?? 0)))
  }
  root.querySelectorAll('img').forEach(replacePicture)
  root.querySelectorAll('li').forEach(normaliseItem)
  for (const link of root.querySelectorAll('a')) if (!safeLink(link.getAttribute('href'))) link.replaceWith(...link.childNodes)
  for (const breaks of root.querySelectorAll('br')) {
    // The last break of a block only keeps it open.
    if (!breaks.nextSibling && breaks.parentElement?.matches('p,h1,h2,h3,h4,li,td,th')) breaks.remove()
  }
  return root
}

/** Old web views refuse selectors that lead from here to one of several kinds of children. */
const holdsBlocks = (element: Element) => [...element.children].some((child) => child.matches(blockElements))

const nextTableCard = (root: HTMLElement) => root.querySelector('card[name=table]')

function rename(element: Element, name: string): void {
  const renamed = element.ownerDocument.createElement(name)
  for (const { name: attribute, value } of element.attributes) renamed.setAttribute(attribute, value)
  renamed.append(...element.childNodes)
  element.replaceWith(renamed)
}

/** A table card keeps its table as markup; in the editor it is a real table that carries the rest of the value. */
function tableOfCard(card: Element, document: Document): Element {
  const { html, ...rest } = readValue(card.getAttribute('value'))
  const inner = new DOMParser().parseFromString(typeof html === 'string' ? html : '', 'text/html')
  const table = inner.querySelector('table') ?? emptyTable(inner, Number(rest.rows), Number(rest.cols))
  const carrier = document.importNode(table, true)
  for (const { name } of [...carrier.attributes]) carrier.removeAttribute(name)
  for (const { name, value } of card.attributes) if (name.startsWith('data-')) carrier.setAttribute(name, value)
  carrier.setAttribute('data-card-rest', JSON.stringify(rest))
  return carrier
}

function emptyTable(document: Document, rows: number, columns: number): HTMLTableElement {
  const table = document.createElement('table')
  for (let row = 0; row < Math.min(rows || 3, 200); row++) {
    const line = table.insertRow()
    for (let column = 0; column < Math.min(columns || 3, 50); column++) line.insertCell()
  }
  return table
}

/** Column widths stand on `col`, but the schema reads them by cell. */
function spreadWidths(table: HTMLTableElement): void {
  const widths = columnWidths(table)
  table.querySelectorAll(':scope > colgroup').forEach((columns) => columns.remove())
  if (!widths.some(Boolean)) return
  forEachCell(table, (cell, column) => {
    const own = widths.slice(column, column + cell.colSpan)
    if (own.length === cell.colSpan) cell.setAttribute('colwidth', own.join(','))
  })
}

/** Nested lists of other programs become the flat lists of a plan, each with its level. What an item can't hold follows it. */
function flatten(list: HTMLElement, level: number): HTMLElement[] {
  const blocks: HTMLElement[] = []
  let current: HTMLElement | undefined
  let number = Number(list.getAttribute('start') ?? 1)
  for (const child of [...list.children] as HTMLElement[]) {
    const isBlock = child.matches(ownBlocks)
    const inner = isBlock ? [child] : ([...child.children] as HTMLElement[]).filter((inside) => inside.matches(ownBlocks))
    inner.forEach((nested) => nested.remove())
    if (!isBlock) {
      if (!current) {
        current = list.cloneNode(false) as HTMLElement
        current.dataset.indent = String(level)
        if (list.matches('ol')) current.setAttribute('start', String(number))
        blocks.push(current)
      }
      current.append(child)
      number += 1
    }
    if (inner.length) {
      blocks.push(...inner.flatMap((nested) => (nested.matches('ul,ol') ? flatten(nested, level + 1) : [nested])))
      current = undefined
    }
  }
  return blocks
}

function replacePicture(picture: HTMLImageElement): void {
  const src = picture.getAttribute('src') ?? picture.dataset.src
  if (!src) return picture.remove()
  const size = (side: 'width' | 'height') => Number.parseFloat(picture.getAttribute(side) ?? picture.style[side]) || 0
  const card = picture.ownerDocument.createElement('card')
  card.setAttribute('type', picture.dataset.type === 'block' ? 'block' : 'inline')
  card.setAttribute('name', 'image')
  card.setAttribute('value', writeValue({
    src,
    alt: picture.alt,
    percent: 0,
    // A picture inside the text itself goes to the storage first.
    status: /^data:image\//i.test(src) ? 'uploading' : 'done',
    size: { width: size('width'), height: size('height') },
  }))
  picture.replaceWith(card)
}

function normaliseItem(item: HTMLElement): void {
  const first = item.firstElementChild
  const head = first?.matches('p') ? first.firstElementChild : first
  if (head?.matches('card[name=checkbox]') && !head.previousSibling?.textContent?.trim()) {
    const value = head.getAttribute('value')
    item.dataset.box = JSON.stringify({ id: head.getAttribute('data-id'), data: furtherData(head), value })
    head.remove()
  }
  // Its paragraphs are lines of one.
  const paragraphs = item.querySelectorAll('p')
  if (!paragraphs.length) return
  for (const child of [...item.childNodes]) if (child.nodeType === Node.TEXT_NODE && !child.textContent!.trim()) child.remove()
  item.setAttribute('style', paragraphs[0]!.getAttribute('style') ?? '')
  for (const paragraph of paragraphs) {
    if (paragraph.lastChild?.nodeName === 'BR') paragraph.lastChild.remove()
    if (paragraph.previousSibling) paragraph.before(item.ownerDocument.createElement('br'))
    if (paragraph.nextSibling && paragraph.nextSibling.nodeName !== 'P') paragraph.after(item.ownerDocument.createElement('br'))
    paragraph.replaceWith(...paragraph.childNodes)
  }
}
