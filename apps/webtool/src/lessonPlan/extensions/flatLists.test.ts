import { Editor } from '@tiptap/core'
import { expect, it } from 'vitest'
import { openPlan, planExtensions } from '../createPlanEditor'
import { writePlan } from '../document/writePlan'

const list = (start: number, level: number, ...items: string[]) => `<ol start="${start}" data-indent="${level}">${items.map((item) => `<li>${item}</li>`).join('')}</ol>`

function editorAt(place: string, stored: string): Editor {
  const editor = new Editor({ element: document.createElement('div'), extensions: planExtensions() })
  openPlan(editor, stored)
  editor.state.doc.descendants((node, position) => { if (node.text === place) editor.commands.setTextSelection(position) })
  return editor
}

it.each([
  ['an item that comes out of a deeper list', list(1, 0, 'a') + list(1, 1, 'b', 'here'), -1, list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, 'here')],
  ['what follows an item that goes deeper', list(1, 0, 'a', 'here', 'c'), 1, list(1, 0, 'a') + list(1, 1, 'here') + list(2, 0, 'c')],
  ['all lists behind it', list(1, 0, 'a', 'here', 'c') + list(1, 1, 'd') + list(4, 0, 'e') + list(1, 1, 'f') + list(5, 0, 'g'), 1, list(1, 0, 'a') + list(1, 1, 'here') + list(2, 0, 'c') + list(1, 1, 'd') + list(3, 0, 'e') + list(1, 1, 'f') + list(4, 0, 'g')],
  ['items that meet their own list again', list(1, 0, 'a') + list(1, 1, 'here') + list(2, 0, 'c'), -1, list(1, 0, 'a', 'here', 'c')],
] as const)('goes on counting with %s', (_case, before, by, after) => {
  const editor = editorAt('here', before)
  editor.commands.shiftListIndent(by)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it.each([
  ['goes out by one level', list(1, 0, 'a') + list(1, 1, 'b', 'here') + list(2, 0, 'c'), list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, '<br>', 'c')],
  ['leaves the list, which goes on counting', list(1, 0, 'a', 'here', 'c'), `${list(1, 0, 'a')}<p><br></p>${list(2, 0, 'c')}`],
])('an empty item that is ended %s', (_case, before, after) => {
  const editor = editorAt('here', before)
  const { from } = editor.state.selection
  editor.commands.deleteRange({ from, to: from + 'here'.length })
  editor.commands.leaveEmptyItem()
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('stores further lines of an item without numbers of their own', () => {
  const editor = editorAt('here', list(1, 0, 'a', 'here', 'c'))
  editor.commands.joinBackward()
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'a<br>here', 'c'))
  editor.destroy()
})

const bullets = (level: number, ...items: string[]) => `<ul data-indent="${level}">${items.map((item) => `<li>${item}</li>`).join('')}</ul>`
const several = list(1, 0, 'a', 'first', 'c') + list(1, 1, 'd') + list(4, 0, 'last', 'f')

it.each([
  ['moves them to the next level', (editor: Editor) => editor.commands.shiftListIndent(1), list(1, 0, 'a') + list(1, 1, 'first', 'c') + list(1, 2, 'd') + list(3, 1, 'last') + list(2, 0, 'f')],
  ['gives all the same kind', (editor: Editor) => editor.commands.toggleFlatList('bulletList'), bullets(0, 'a', 'first', 'c') + bullets(1, 'd') + bullets(0, 'last', 'f')],
  ['ends them', (editor: Editor) => editor.commands.toggleFlatList('orderedList'), `${list(1, 0, 'a')}<p>first</p><p>c</p><p>d</p><p>last</p>${list(4, 0, 'f')}`],
])('a choice over several levels %s, and stays chosen', (_case, change, after) => {
  const editor = editorAt('first', several)
  const { from } = editor.state.selection
  editor.state.doc.descendants((node, position) => { if (node.text === 'last') editor.commands.setTextSelection({ from, to: position + 4 }) })
  change(editor)
  expect(writePlan(editor.state.doc)).toBe(after)
  const { selection, doc } = editor.state
  expect(doc.textBetween(selection.from, selection.to)).toBe('firstcdlast')
  editor.destroy()
})
