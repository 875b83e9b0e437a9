import type { Fragment, Node } from '@tiptap/pm/model'
import { countLines, listOf } from '../../pasting/listLines'
import { textElsewhere } from '../extensions/cardElsewhere'
import { isChecked } from '../extensions/listParagraph'

/**
 * What was copied, for programs that take nothing but text: a line for each paragraph with the number or bullet of its
 * entry, and tabs between cells. A piece of a single paragraph says nothing of the list or table around it.
 */
export function writeText(copied: Fragment): string {
  let inner = copied
  while (inner.childCount === 1 && !inner.firstChild!.inlineContent && !inner.firstChild!.isLeaf) inner = inner.firstChild!.content
  // A program's source doesn't run with other blanks.
  return (inner.childCount === 1 ? write(inner.firstChild!) : writeLines(copied)).replaceAll('\u00a0', ' ')
}

function writeLines({ content }: Fragment): string {
  const numbers = countLines(content.map(listOf))
  return content.map((node, index) => {
    const line = listOf(node)
    if (!line) return write(node)
    const markers = { number: `${numbers[index]}.`, task: isChecked(node) ? '☑' : '☐', bullet: '•' }
    return `${'  '.repeat(line.level)}${markers[line.kind]} ${write(node)}`
  }).join('\n')
}

function write(node: Node): string {
  const { type, attrs, children, content } = node
  if (node.isText) return node.text!
  if (type.name === 'hardBreak') return '\n'
  if (node.isLeaf) return textElsewhere(attrs.name as string, attrs.value as string)
  if (node.inlineContent) return children.map(write).join('')
  if (type.spec.tableRole === 'row') return children.map((cell) => write(cell).replaceAll('\n', ' ')).join('\t')
  return writeLines(content)
}
