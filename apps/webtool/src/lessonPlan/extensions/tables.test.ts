/*
 * Checks how tables behave in a real editor with the plan's own extensions: dragging, column
 * widths, choosing cells, pasting and erasing. Each test opens stored markup, sets a selection by
 * position, sends a command, a paste or a DOM event, and compares the words or cells that are
 * left. The positions are counted by hand, so a change to the markup of a test moves them.
 */
import { Editor } from '@tiptap/core'
import { NodeSelection } from '@tiptap/pm/state'
import { expect, it, vi } from 'vitest'
import { openPlan, planExtensions } from '../createPlanEditor'

/**
 * In a document that begins with a table, the table is at 0, its row at 1, the first cell at 2,
 * its paragraph at 3 and its text at 4. A cell with one letter takes 5 positions, so the next one
 * is at 7. The caller destroys the editor.
 */
function open(stored: string): Editor {
  const editor = new Editor({ element: document.createElement('div'), extensions: planExtensions() })
  openPlan(editor, stored)
  return editor
}

// 3 lies within "above" and 13 behind the "a" in the first cell, so the first choice reaches from
// the paragraph into the table. 6 is the position of the picture's card, behind the five letters.
it.each<[what: string, choice: { from: number; to: number }, dragged?: number]>([
  ['leaves a table whole when somebody begins a new choice on words that are chosen down into it', { from: 3, to: 13 }],
  ['takes a picture that is dragged to the cursor', { from: 3, to: 3 }, 6],
])('%s', (_what, choice, dragged) => {
  const editor = open('<p>above<card type="inline" name="image"></card></p><table><tbody><tr><td>a</td><td>b</td></tr></tbody></table>')
  editor.commands.setTextSelection(choice)
  const { state: { doc, selection }, view } = editor
  const node = dragged && NodeSelection.create(doc, dragged)
  // Fixes the place of the drop, so that it doesn't depend on any layout.
  vi.spyOn(view, 'posAtCoords').mockReturnValue({ pos: selection.to, inside: -1, affinity: 1 })
  // Stands for what a dragstart would have left in the view. With move set, a drop that went
  // through would also delete the dragged content from its old place.
  Object.assign(view, { dragging: { slice: (node || selection).content(), move: true, node } })
  view.dom.dispatchEvent(Object.assign(new Event('drop', { bubbles: true, cancelable: true }), { dataTransfer: { files: [] } }))
  // Without a dragged node nothing may change; with one the document must differ.
  expect(editor.state.doc.eq(doc)).toBe(!dragged)
  editor.destroy()
})

it('keeps the shares of a wide table’s columns while its teacher writes', () => {
  const editor = open('<table><colgroup><col width="640"><col><col></colgroup><tbody><tr><td>a</td><td>b</td><td>c</td></tr></tbody></table>')
  const shares = () => [...editor.view.dom.querySelectorAll('col')].map(({ style }) => Math.round(Number.parseFloat(style.width)))
  // The columns without a width count as 60 each: 640 + 60 + 60 = 760, and 640 / 760 is 84 %, 60 /
  // 760 about 8 %.
  expect(shares()).toEqual([84, 8, 8])
  // Each letter makes the table's view update, and the shares have to outlast that.
  for (const letter of 'xyz') editor.commands.insertContentAt(4, letter)
  expect(shares()).toEqual([84, 8, 8])
  editor.destroy()
})

it('begins a new choice on chosen cells, and writes on behind the words of merged ones', () => {
  const editor = open('<table><tbody><tr><td>a</td><td>b</td></tr></tbody></table>')
  editor.commands.setCellSelection({ anchorCell: 2, headCell: 7 })
  const carry = new Event('dragstart', { bubbles: true, cancelable: true })
  editor.view.dom.dispatchEvent(carry)
  expect(carry.defaultPrevented).toBe(true)
  editor.commands.mergeCells()
  // Were the merged cell still chosen, "c" would replace "a" and "b" instead of following the "b".
  editor.commands.insertContent('c')
  expect(editor.getText({ blockSeparator: ' ' }).trim()).toMatch(/a +bc/)
  editor.destroy()
})

// The attribute data-pm-slice marks markup that was copied out of a ProseMirror editor. Here it
// stands for chosen cells, which must become a table of their own outside of one.
it.each<[place: string, stored: string, position: number, pasted?: string]>([
  ['before a heading', '<p><br></p><h2>next</h2>', 1],
  ['at the end of a line', '<p>a</p><h2>next</h2>', 2],
  ['at the end of a list', '<ul><li>a</li></ul><h2>next</h2>', 2],
  ['in a cell', '<table><tbody><tr><td><p><br></p></td><td>next</td></tr></tbody></table>', 4],
  ['of chosen cells', '<p>a</p><h2>next</h2>', 2, '<table data-pm-slice="1 1 -2 []"><tbody><tr><td>first</td><td>cell</td></tr></tbody></table>'],
])('goes on writing right behind a pasted table %s', (_place, stored, position, pasted = '<p>first</p><table><tbody><tr><td>cell</td></tr></tbody></table>') => {
  const editor = open(stored)
  editor.commands.setTextSelection(position)
  editor.view.pasteHTML(pasted)
  editor.commands.insertContent('more')
  // Written into the last cell, the word would give "cellmore"; the blank before it shows that the
  // cursor stands behind the table.
  expect(editor.getText({ blockSeparator: ' ' }).replace(/\s+/g, ' ')).toMatch(/first cell more next$/)
  editor.destroy()
})

// These tables come without data-pm-slice, as from another program, so filled cells must keep
// their words: "x" joins the "a", while "y" must not replace the "b".
it.each([
  ['a cell behind its words', '<td>x</td>', '<td>a</td><td>b</td>', 'ax b'],
  ['cells beside filled ones', '<td>x</td><td>y</td>', '<td><p><br></p></td><td>b</td>', 'x y b'],
  ['merged cells', '<td>x</td><td rowspan="2">y</td></tr><tr><td>z</td>', '<td>a</td><td>b</td>', 'a x y z b'],
])('keeps what is written in a table when somebody pastes %s', (_what, pasted, stored, words) => {
  const editor = open(`<table><tbody><tr>${stored}</tr></tbody></table>`)
  // The end of the first cell's paragraph: 5 behind an "a", 4 if it is empty.
  editor.commands.setTextSelection(editor.state.doc.resolve(4).end())
  editor.view.pasteHTML(`<table><tbody><tr>${pasted}</tr></tbody></table>`)
  expect(editor.getText({ blockSeparator: ' ' }).trim().replace(/\s+/g, ' ')).toBe(words)
  editor.destroy()
})

it('puts pasted cells in the place of chosen ones', () => {
  const editor = open('<table><tbody><tr><td>a</td><td>b</td><td>c</td></tr></tbody></table>')
  // Chooses "a" and "b"; "c" lies outside and has to stay.
  editor.commands.setCellSelection({ anchorCell: 2, headCell: 7 })
  editor.view.pasteHTML('<table><tbody><tr><td>x</td><td>y</td></tr></tbody></table>')
  expect(editor.getText({ blockSeparator: ' ' }).trim().replace(/\s+/g, ' ')).toBe('x y c')
  editor.destroy()
})

// Unlike a foreign table, copied cells replace words: from the cursor in "a" they go down the
// first column, over "a" and "c".
it('fills the cells from the cursor on with chosen ones that were copied', () => {
  const editor = open('<table><tbody><tr><td>a</td><td>b</td></tr><tr><td>c</td><td>d</td></tr></tbody></table>')
  editor.commands.setTextSelection(5)
  editor.view.pasteHTML('<table data-pm-slice="1 1 -2 []"><tbody><tr><td>x</td></tr><tr><td>y</td></tr></tbody></table>')
  expect(editor.getText({ blockSeparator: ' ' }).trim().replace(/\s+/g, ' ')).toBe('x b y d')
  editor.destroy()
})

it('puts cells that were just cut back into their places', () => {
  const editor = open('<table><tbody><tr><td>a</td><td>b</td></tr><tr><td>c</td><td>d</td></tr></tbody></table>')
  // 14 is the "c": two cells of 5 from 2 on end at 12, then one row closes and the next opens. So
  // the first column is chosen.
  editor.commands.setCellSelection({ anchorCell: 2, headCell: 14 })
  // Does what the view does on a cut, with the same meta, but without a clipboard.
  editor.view.dispatch(editor.state.tr.deleteSelection().setMeta('uiEvent', 'cut'))
  editor.view.pasteHTML('<table data-pm-slice="1 1 -2 []"><tbody><tr><td>a</td></tr><tr><td>c</td></tr></tbody></table>')
  expect(editor.getText({ blockSeparator: ' ' }).trim().replace(/\s+/g, ' ')).toBe('a b c d')
  editor.destroy()
})

// In the last case 19 is the "d". The "c" beside it reaches a row further than the choice, so "z"
// in its place must span two rows, or "e" would lose its column.
it.each<[place: string, stored: string, anchorCell: number, headCell: number, words: string, spans?: number[]]>([
  ['chosen ones', '<td>a</td><td rowspan="2">b</td></tr><tr><td>c</td>', 2, 7, 'x y z'],
  ['those from the cursor on', '<td>a</td><td rowspan="2">b</td></tr><tr><td>c</td>', 5, 5, 'x y z'],
  ['chosen ones that a merged one reaches out of', '<td>a</td><td>b</td></tr><tr><td rowspan="2">c</td><td>d</td></tr><tr><td>e</td>', 2, 19, 'x y z e', [1, 2, 2, 1]],
])('puts cells that end with one over several rows in the place of %s', (_place, stored, anchorCell, headCell, words, spans = [1, 2, 1]) => {
  const editor = open(`<table><tbody><tr>${stored}</tr></tbody></table>`)
  const cells = () => [...editor.view.dom.querySelectorAll('td')]
  // The same number twice means a cursor in the text, not a cell.
  if (anchorCell === headCell) editor.commands.setTextSelection(anchorCell)
  else editor.commands.setCellSelection({ anchorCell, headCell })
  editor.view.pasteHTML('<table data-pm-slice="1 1 -2 []"><tbody><tr><td>x</td><td rowspan="2">y</td></tr><tr><td>z</td></tr></tbody></table>')
  expect([cells().map(({ textContent }) => textContent).join(' '), cells().map(({ rowSpan }) => rowSpan)]).toEqual([words, spans])
  editor.destroy()
})

it('leaves a merged cell whole when chosen cells are pasted above it', () => {
  const editor = open('<table><tbody><tr><td>a</td><td><p><br></p></td></tr><tr><td colspan="2"><p><br></p></td></tr></tbody></table>')
  editor.commands.setTextSelection(9)
  editor.view.pasteHTML('<table data-pm-slice="1 1 -2 []"><tbody><tr><td>x</td></tr><tr><td>y</td></tr></tbody></table>')
  // The second pasted row meets the merged cell. Splitting that one would leave two cells in the
  // last row.
  expect(editor.state.doc.firstChild!.lastChild!.childCount).toBe(1)
  expect(editor.getText({ blockSeparator: ' ' })).toMatch(/a +x +y/)
  editor.destroy()
})

it('empties a table whose cells are all chosen by Delete, and takes it away by Backspace', () => {
  const editor = open('<table><tbody><tr><td>a</td><td>b</td></tr></tbody></table><p>next</p>')
  const press = (key: string) => {
    // Chosen afresh for each press, with the second cell's position worked out: it is 7 while the
    // first holds "a", and 6 once Delete has emptied it.
    editor.commands.setCellSelection({ anchorCell: 2, headCell: 2 + editor.state.doc.nodeAt(2)!.nodeSize })
    editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }))
    return [editor.getText({ blockSeparator: ' ' }).trim(), editor.view.dom.querySelectorAll('td').length]
  }
  expect([press('Delete'), press('Backspace')]).toEqual([['next', 2], ['next', 0]])
  editor.destroy()
})

it('takes away the indent below a table by Backspace, and then nothing more', () => {
  const editor = open('<table><tbody><tr><td>a</td></tr></tbody></table><p style="text-indent: 2em">next</p>')
  // Steps back over the paragraph's end and the four letters, to the start of "next".
  editor.commands.setTextSelection(editor.state.doc.content.size - 5)
  const erase = () => editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Backspace', bubbles: true, cancelable: true }))
  // dispatchEvent gives false when a handler has prevented the default, so the second press too
  // must be caught although it changes nothing.
  expect([erase(), erase()]).toEqual([false, false])
  expect([editor.getText({ blockSeparator: ' ' }).trim(), editor.state.doc.lastChild!.attrs.indent]).toEqual(['a next', null])
  editor.destroy()
})
