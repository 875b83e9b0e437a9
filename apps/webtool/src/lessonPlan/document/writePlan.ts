/*
 * Turns an editor document into the markup that readPlan reads. writeBlocks puts list tags around
 * runs of items and passes other blocks to writeBlock; quotes and table cells lead back to
 * writeBlocks, so they can hold lists and tables themselves. The text of a block goes through
 * writeInline and writeLine, which nest its marks. The document isn't changed; besides it, only
 * pictureUploads is asked, for pictures that have arrived meanwhile.
 */
import type { Mark, Node } from '@tiptap/pm/model'
import { TableMap } from '@tiptap/pm/tables'
import { countLines, isOneList, type ListLine, listOf } from '../../pasting/listLines'
import { pictureUploads } from '../../pictures/pictureUploads'
import type { TaskBox } from '../extensions/listParagraph'
import { readValue, writeValue } from './cardValue'
import { holdBlanks } from './holdBlanks'
import { storedWidths } from './storedWidths'

/** The stored text of a document. Marks that pass over the text aren't part of it. */
export function writePlan(document: Node): string {
  return writeBlocks(document)
}

function writeBlocks({ children }: Node): string {
  const lines = children.map(listOf)
  const numbers = countLines(lines)
  return children.map((node, index) => {
    const line = lines[index]
    if (!line) return writeBlock(node)
    const [tag, own] = {
      bullet: ['ul', {}],
      number: ['ol', { start: numbers[index] }],
      task: ['ul', { class: line.listClass ?? 'task-list' }],
    }[line.kind] as [string, object]
    // An item opens a list only where it doesn't carry on the one before, so the start from
    // numbers is written once per list. Items at levels 0, 1, 0 give three lists side by side, not
    // nested ones.
    const open = isOneList(lines[index - 1], line) ? '' : `<${tag}${attributes({ ...own, 'data-indent': line.level })}>`
    return `${open}${writeEntry(node, line)}${isOneList(lines[index + 1], line) ? '' : `</${tag}>`}`
  }).join('')
}

function writeBlock(node: Node): string {
  switch (node.type.name) {
    case 'paragraph':
      return `<p${attributes({ style: blockStyle(node) })}>${writeInline(node)}</p>`
    case 'heading':
      return `<h${node.attrs.level}${attributes({ style: blockStyle(node) })}>${writeInline(node)}</h${node.attrs.level}>`
    case 'blockquote':
      return `<blockquote>${writeBlocks(node)}</blockquote>`
    case 'table':
      return writeTable(node)
    case 'cardBlock':
      return writeCard(node)
    default:
      // A block type added to the schema needs a case here; without one, saving fails instead of
      // losing the block silently.
      throw new Error(`No stored form for ${node.type.name}`)
  }
}

/**
 * Blanks are held first, so that the U+00A0 this puts in is written as an entity too. The
 * ampersand goes before the angle brackets, or their new entities would be escaped again.
 */
const escapeText = (text: string) => holdBlanks(text).replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/\u00a0/g, '&nbsp;')
const escapeAttribute = (value: unknown) => String(value).replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;')

function attributes(values: Record<string, unknown>): string {
  // 0 doesn't count as empty, so a list of the outermost level still gets its data-indent.
  return Object.entries(values)
    .filter(([name, value]) => value !== null && value !== undefined && (value !== '' || name === 'value'))
    .map(([name, value]) => ` ${name}="${escapeAttribute(value)}"`)
    .join('')
}

function blockStyle({ attrs }: Node, isListItem = false): string {
  return [
    attrs.textAlign && `text-align: ${attrs.textAlign};`,
    isListItem && ['center', 'right'].includes(attrs.textAlign) && 'list-style-position: inside;',
    attrs.indent && `text-indent: ${attrs.indent}em;`,
    attrs.lineHeight && `line-height: ${attrs.lineHeight};`,
  ].filter(Boolean).join(' ')
}

const markTags: Record<string, string> = {
  bold: 'strong',
  italic: 'em',
  underline: 'u',
  strike: 'del',
  code: 'code',
  subscript: 'sub',
  superscript: 'sup',
  highlight: 'mark',
}
/**
 * The order here is the order of nesting: a text with a colour and a size gets the color span
 * outside and the font-size span within.
 */
const textStyles = { color: 'color', backgroundColor: 'background-color', fontSize: 'font-size', fontFamily: 'font-family' }

/** Opening tags of a mark, outermost first. */
function openMark({ type, attrs }: Mark): string[] {
  if (type.name === 'link') return [`<a${attributes({ href: attrs.href, target: attrs.target })}>`]
  if (type.name === 'textStyle') {
    return Object.entries(textStyles)
      .filter(([name]) => attrs[name])
      .map(([name, style]) => `<span style="${style}: ${escapeAttribute(attrs[name])};">`)
  }
  const tag = markTags[type.name]
  return tag ? [`<${tag}>`] : []
}

const closeMark = (tag: string) => `</${/^<(\w+)/.exec(tag)![1]}>`

function writeInline(block: Node): string {
  const text = writeLine(block)
  // The last break of a block only keeps it open, so one that the teacher typed there needs another behind it.
  return !text || block.lastChild?.type.name === 'hardBreak' ? `${text}<br>` : text
}

function writeLine(parent: Node): string {
  let text = ''
  let open: string[] = []
  const closeDownTo = (depth: number) => { while (open.length > depth) text += closeMark(open.pop()!) }
  for (const node of parent.children) {
    const wanted = node.marks.flatMap(openMark)
    let shared = 0
    // Tags are compared as whole strings from the outside in. From a bold piece to a bold italic
    // one only em is opened; another colour makes another span tag, so the old one is closed with
    // all that lies within it.
    while (shared < open.length && open[shared] === wanted[shared]) shared += 1
    closeDownTo(shared)
    text += wanted.slice(shared).join('')
    open = [...wanted]
    if (node.isText) text += escapeText(node.text!)
    else text += node.type.name === 'hardBreak' ? '<br>' : writeCard(node)
  }
  closeDownTo(0)
  return text
}

/**
 * Apart from a picture that has arrived, the value goes out as the text it came in, undecoded, so
 * cards with unknown or broken values are kept.
 */
function writeCard({ type, attrs }: Node): string {
  return `<card${attributes({
    type: type.name === 'cardBlock' ? 'block' : 'inline',
    name: attrs.name,
    editable: attrs.editable,
    'data-id': attrs.id,
    ...attrs.data,
    value: arrivedPicture(attrs.value as string) ?? attrs.value,
  })}></card>`
}

/** A picture may arrive when its page has gone, and with it the card that takes it into the text. */
function arrivedPicture(value: string): string | undefined {
  // status is taken out so that the old one isn't carried over; the fields of the upload's result
  // come last and win.
  const { status, uploadId, ...rest } = readValue(value)
  const result = status === 'uploading' && pictureUploads.get(uploadId as string)?.result
  return result ? writeValue({ ...rest, uploadId, ...result }) : undefined
}

function writeTable(table: Node): string {
  const { width: cols, height: rows } = TableMap.get(table)
  const widths = storedWidths(table)
  const isFixed = widths.every(Boolean)
  const total = widths.reduce((sum, width) => sum + width, 0)
  // A column without a width still gets its col, otherwise the widths behind it would move to the
  // wrong columns.
  const columns = widths.some(Boolean) ? `<colgroup>${widths.map((width) => `<col${attributes({ width: width || null })}>`).join('')}</colgroup>` : ''
  const body = table.children.map((row) => `<tr>${row.children.map(writeCell).join('')}</tr>`).join('')
  const html = `<table${attributes({ style: isFixed ? `width: ${total}px;` : null })}>${columns}<tbody>${body}</tbody></table>`
  // rest can hold the counts from the last reading, so those taken from the table now must come
  // after it.
  const value = writeValue({ ...table.attrs.rest, rows, cols, html })
  return `<card${attributes({ type: 'block', name: 'table', editable: 'true', 'data-id': table.attrs.id, ...table.attrs.data, value })}></card>`
}

function writeCell(cell: Node): string {
  const { colspan, rowspan, background } = cell.attrs
  const tag = cell.type.name === 'tableHeader' ? 'th' : 'td'
  const style = background ? `background-color: ${background};` : ''
  return `<${tag}${attributes({ colspan: colspan > 1 ? colspan : null, rowspan: rowspan > 1 ? rowspan : null, style })}>${writeBlocks(cell)}</${tag}>`
}

function writeEntry(entry: Node, { kind }: ListLine): string {
  const box = kind === 'task' ? writeCheckbox(entry.attrs.box as TaskBox | null ?? {}) : ''
  return `<li${attributes({ style: blockStyle(entry, true) })}>${box}${writeInline(entry)}</li>`
}

/**
 * An item without a box gets an unticked one. The default replaces only a missing value: a stored
 * one that doesn't decode stays as it is.
 */
function writeCheckbox({ id, data, value = writeValue({ checked: false }) }: TaskBox): string {
  return `<card${attributes({ type: 'inline', name: 'checkbox', 'data-id': id, ...data, value })}></card>`
}
