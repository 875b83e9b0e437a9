import type { Fragment, Node } from '@tiptap/pm/model'
import { textElsewhere } from '../extensions/cardElsewhere'

/**
 * What was copied, for programs that take nothing but text: a line for each paragraph with the number or bullet of its
 * entry, and tabs between cells. A piece of a single paragraph says nothing of the list or table around it.
 */
export function writeText(copied: Fragment): string {
  let inner = copied
  while (inner.childCount === 1 && !inner.firstChild!.inlineContent && !inner.firstChild!.isLeaf) inner = inner.firstChild!.content
  const { content } = inner.childCount === 1 ? inner : copied
  // A program's source doesn't run with other blanks.
  return content.map(write).join('\n').replaceAll('\u00a0', ' ')
}

function write(node: Node): string {
  const { type, attrs, children } = node
  if (node.isText) return node.text!
  if (type.name === 'hardBreak') return '\n'
  if (node.isLeaf) return textElsewhere(attrs.name as string, attrs.value as string)
  if (node.inlineContent) return children.map(write).join('')
  if (type.spec.tableRole === 'row') return children.map((cell) => write(cell).replaceAll('\n', ' ')).join('\t')
  if (!type.name.endsWith('List')) return children.map(write).join('\n')
  return children.map((item, index) => `${'  '.repeat(attrs.listIndent as number)}${markerOf(node, item, index)} ${write(item)}`).join('\n')
}

function markerOf({ type, attrs }: Node, item: Node, index: number): string {
  if (type.name === 'orderedList') return `${Number(attrs.start) + index}.`
  if (type.name === 'taskList') return item.attrs.checked ? '☑' : '☐'
  return '•'
}
