import { Editor } from '@tiptap/core'
import { expect, it } from 'vitest'
import { openPlan, planExtensions } from '../createPlanEditor'

function open(stored: string): Editor {
  const editor = new Editor({ element: document.createElement('div'), extensions: planExtensions() })
  openPlan(editor, stored)
  return editor
}

it('keeps the shares of a wide table’s columns while its teacher writes', () => {
  const editor = open('<table><colgroup><col width="640"><col><col></colgroup><tbody><tr><td>a</td><td>b</td><td>c</td></tr></tbody></table>')
  const shares = () => [...editor.view.dom.querySelectorAll('col')].map(({ style }) => Math.round(Number.parseFloat(style.width)))
  expect(shares()).toEqual([84, 8, 8])
  for (const letter of 'xyz') editor.commands.insertContentAt(4, letter)
  expect(shares()).toEqual([84, 8, 8])
  editor.destroy()
})

it.each([
  ['before a heading', '<p><br></p><h2>next</h2>', 1],
  ['at the end of a line', '<p>a</p><h2>next</h2>', 2],
  ['at the end of a list', '<ul><li>a</li></ul><h2>next</h2>', 4],
  ['in a cell', '<table><tbody><tr><td><p><br></p></td><td>next</td></tr></tbody></table>', 4],
])('goes on writing right behind a pasted table %s', (_place, stored, position) => {
  const editor = open(stored)
  editor.commands.setTextSelection(position)
  editor.view.pasteHTML('<p>first</p><table><tbody><tr><td>cell</td></tr></tbody></table>')
  editor.commands.insertContent('more')
  expect(editor.getText({ blockSeparator: ' ' }).replace(/\s+/g, ' ')).toMatch(/first cell more next$/)
  editor.destroy()
})
