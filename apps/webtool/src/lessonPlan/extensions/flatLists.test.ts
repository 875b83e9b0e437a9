import { Editor } from '@tiptap/core'
import { expect, it } from 'vitest'
import { openPlan, planExtensions } from '../createPlanEditor'
import { writePlan } from '../document/writePlan'

const list = (start: number, level: number, ...items: string[]) => `<ol start="${start}" data-indent="${level}">${items.map((item) => `<li>${item}</li>`).join('')}</ol>`

it.each([
  ['an item that comes out of a deeper list', list(1, 0, 'a') + list(1, 1, 'b', 'here'), -1, list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, 'here')],
  ['what follows an item that goes deeper', list(1, 0, 'a', 'here', 'c'), 1, list(1, 0, 'a') + list(1, 1, 'here') + list(2, 0, 'c')],
  ['items that meet their own list again', list(1, 0, 'a') + list(1, 1, 'here') + list(2, 0, 'c'), -1, list(1, 0, 'a', 'here', 'c')],
] as const)('goes on counting with %s', (_case, before, by, after) => {
  const editor = new Editor({ element: document.createElement('div'), extensions: planExtensions() })
  openPlan(editor, before)
  editor.state.doc.descendants((node, position) => { if (node.text === 'here') editor.commands.setTextSelection(position) })
  editor.commands.shiftListIndent(by)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})
