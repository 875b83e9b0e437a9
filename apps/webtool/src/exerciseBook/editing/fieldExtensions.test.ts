/*
 * Drives real editors with the extensions of a question field through pasting, cutting and key
 * presses. Each test builds its own editor, sets a cursor or selection by document position, acts
 * on it and destroys the editor. Results are mostly compared as readField would store them, so an
 * empty line shows up as a paragraph with a break. Positions count every opening and closing of a
 * node as one: in a list at the start of the document, the first word begins at 3.
 */
import { Editor } from '@tiptap/core'
import { EditorState, TextSelection } from '@tiptap/pm/state'
import { expect, it } from 'vitest'
import { Pasting } from '../../pasting/Pasting'
import { fieldExtensions } from './fieldExtensions'
import { readField } from './fieldPictures'
import { shapePasted } from './shapePasted'

// The empty paragraph and the empty cell each get a filler break from readField, hence two
// matches. When the text is read again, a break alone in its paragraph is dropped, so only the one
// inside the bold words is left in the editor's own HTML.
it('keeps the room that is left for answers, and makes it no larger when the question is opened again', () => {
  const editor = new Editor({ extensions: fieldExtensions, content: '<p>画<strong><br></strong>画</p><p></p><table><tr><td>动物</td></tr><tr><td></td></tr></table>' })
  const stored = readField(editor)
  expect(stored.match(/<p><br><\/p>/g)).toHaveLength(2)
  editor.commands.setContent(stored)
  expect(editor.getHTML().match(/<br>/g)).toHaveLength(1)
  expect(readField(editor)).toBe(stored)
  editor.destroy()
})

// Position 5 is the end of the first item. The first pasted line goes on in that item, and the
// second gets an item of its own before the next.
it('numbers each line that is pasted into a list', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<ol><li><p>审题</p></li><li><p>检验</p></li></ol>' })
  editor.commands.setTextSelection(5)
  editor.view.pasteHTML('<p>，画图</p><p>列式</p>')
  expect(readField(editor)).toBe('<ol><li><p>审题，画图</p></li><li><p>列式</p></li><li><p>检验</p></li></ol>')
  editor.destroy()
})

// The seven text blocks offer 17 cursor places, which makes 136 ranges to cut and paste back.
it('stays what it is when any part of its lists is cut and pasted back', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>ab</p><ul><li><p>cd</p></li><li><p>e</p></li></ul><ol><li><p>fg</p></li><li><p>h</p></li></ol><p>i</p><ol start="3"><li><p>j</p></li></ol>' })
  const { view, state: { doc, plugins } } = editor
  const places: number[] = []
  // A node's start lies before its opening, so 1 leads inside; the offset runs up to and including
  // the end of the text.
  doc.descendants((node, start) => { for (let offset = 0; node.isTextblock && offset <= node.content.size; offset++) places.push(start + 1 + offset) })
  const changed = places.flatMap((from) => places.filter((to) => to > from).map((to) => [from, to] as const)).filter(([from, to]) => {
    // A fresh state for each range undoes what the last round did to the document, and keeps the
    // plugins that take part in pasting.
    view.updateState(EditorState.create({ doc, plugins, selection: TextSelection.create(doc, from, to) }))
    const { dom } = view.serializeForClipboard(view.state.selection.content())
    editor.commands.deleteSelection()
    view.pasteHTML(dom.innerHTML)
    return !view.state.doc.eq(doc)
  })
  // Comparing the words of the failed ranges with an empty list makes a failure name them.
  expect(changed.map(([from, to]) => doc.textBetween(from, to, '|'))).toEqual([])
  editor.destroy()
})

// Selecting all copies the paragraph as a whole, not just its words. Pasted at 2, between the two
// characters, it must not split the line into several.
it('takes all words of another field into the line with the cursor', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>燕子</p>' })
  editor.commands.selectAll()
  const { dom } = editor.view.serializeForClipboard(editor.state.selection.content())
  editor.commands.setTextSelection(2)
  editor.view.pasteHTML(dom.innerHTML)
  expect(readField(editor)).toBe('<p>燕燕子子</p>')
  editor.destroy()
})

// The range from 3 to 4 is the first character of the list item, and 9 is the start of the
// paragraph below the list. The second case has an empty paragraph there.
it.each([['画图', '审画图'], ['', '审']])('takes words out of a list into the line "%s" without the list', (line, after) => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: `<ol><li><p>审题</p></li></ol><p>${line}</p>` })
  editor.commands.setTextSelection({ from: 3, to: 4 })
  const { dom } = editor.view.serializeForClipboard(editor.state.selection.content())
  editor.commands.setTextSelection(9)
  editor.view.pasteHTML(dom.innerHTML)
  expect(readField(editor)).toBe(`<ol><li><p>审题</p></li></ol><p>${after}</p>`)
  editor.destroy()
})

// Such a selection reaches into the block below, so the copied HTML ends with an empty list,
// either bare or wrapped in a div. Neither may leave a list or a new line in the field.
it.each(['<p>审题</p><ul></ul>', '<div><p>审题</p></div><div><ol><li></li></ol></div>'])('takes a line that was pressed three times without the list below it: %s', (html) => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>画图</p>' })
  editor.commands.setTextSelection(1)
  editor.view.pasteHTML(`${html}<br class="Apple-interchange-newline">`)
  expect(readField(editor)).toBe('<p>审题画图</p>')
  editor.destroy()
})

// The range from 4 to 6 begins right behind the bold words, where ProseMirror would take the marks
// of the text before it. The pasted words must stay plain like those they replace.
it('gives plain text the look of the words whose place it takes', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p><strong>重点：</strong>朗读</p>' })
  editor.commands.setTextSelection({ from: 4, to: 6 })
  editor.view.pasteText('背诵')
  expect(readField(editor)).toBe('<p><strong>重点：</strong>背诵</p>')
  editor.destroy()
})

// The slice attribute is ProseMirror's own note that the copied content is open by one level at
// both ends. Even so, the list must not merge with the line it is pasted before.
it('takes the lists of a plan as they are', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>题目</p>' })
  editor.commands.setTextSelection(1)
  editor.view.pasteHTML('<p data-pm-slice="1 1 []">步骤</p><ol><li><p>审题</p></li><li><p>检验</p></li></ol>')
  expect(readField(editor)).toBe('<p>步骤</p><ol><li><p>审题</p></li><li><p>检验</p></li></ol><p>题目</p>')
  editor.destroy()
})

/** A step as a plan copies it. */
const step = (level: number, start: number, text: string, next = '') => `<ol data-list="7" data-begins="1" data-indent="${level}" start="${start}"><li><p>${text}</p></li>${next}</ol>`

// Only this test configures shapePasted. At level 0 the first pasted step is number 3, so two are
// missing above it: 3 becomes 1 and 4 becomes 2. At level 1 the 2 becomes 1; the step numbered 1
// then resets the count, so the next 2 stays 2. The empty item at the end must go.
it('takes whole steps out of the middle of a plan without the next one, and counts them anew', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting.configure({ shape: shapePasted })], content: '<p>题目</p>' })
  editor.commands.setTextSelection(1)
  editor.view.pasteHTML(`<p data-pm-slice="1 1 []">看图</p>${step(1, 2, '圈画')}${step(0, 3, '审题')}${step(1, 1, '读')}<p>提示</p>${step(1, 2, '想')}<p>画图</p>${step(0, 4, '检验', '<li><p></p></li>')}`)
  expect(readField(editor)).toBe('<p>看图</p><ol><li><p>圈画</p></li></ol><ol><li><p>审题</p></li></ol><ol><li><p>读</p></li></ol><p>提示</p><ol start="2"><li><p>想</p></li></ol><p>画图</p><ol start="2"><li><p>检验</p></li></ol><p>题目</p>')
  editor.destroy()
})

// Position 9 is the start of the second item. Only a beforeinput event is sent, without a keydown,
// so key bindings alone wouldn't pass. The break in the Enter case is readField's filler for an
// empty item, while the one for Shift+Enter is a real line break.
it.each([
  ['Backspace', 'deleteContentBackward', '<ol><li><p>审题</p><p>检验</p></li></ol>'],
  ['Enter', 'insertParagraph', '<ol><li><p>审题</p></li><li><p><br></p></li><li><p>检验</p></li></ol>'],
  ['Shift+Enter', 'insertLineBreak', '<ol><li><p>审题</p></li><li><p><br>检验</p></li></ol>'],
])('does what %s does when an on-screen keyboard asks for it', (_key, inputType, after) => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<ol><li><p>审题</p></li><li><p>检验</p></li></ol>' })
  editor.commands.setTextSelection(9)
  editor.view.dom.dispatchEvent(new InputEvent('beforeinput', { inputType, bubbles: true, cancelable: true }))
  expect(readField(editor)).toBe(after)
  editor.destroy()
})

// Position 9 is the start of the paragraph between the lists. A single key press has to merge its
// words into the last item above and make one list of both.
it('joins a line to the list above by one Backspace, and the list below, too', () => {
  const editor = new Editor({ extensions: fieldExtensions, content: '<ol><li><p>审题</p></li></ol><p>检验</p><ol><li><p>作答</p></li></ol>' })
  editor.commands.setTextSelection(9)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Backspace', bubbles: true }))
  expect(readField(editor)).toBe('<ol><li><p>审题检验</p></li><li><p>作答</p></li></ol>')
  editor.destroy()
})

// The picture sits at 3, behind two characters. The key event itself types nothing here, so
// insertContent does the writing; were the picture still selected, it would be replaced.
it('writes on behind a picture that was pressed', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>看图<img src="/swallow.png"></p>' })
  editor.commands.setNodeSelection(3)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'x', bubbles: true }))
  editor.commands.insertContent('写话')
  expect(readField(editor)).toBe('<p>看图<img src="/swallow.png">写话</p>')
  editor.destroy()
})

// Position 2 is the end of the line above the table, and 14 the start of the one below. The key is
// pressed twice because a first press that merely selected the table would let the second erase
// it.
it.each([['Delete', 2], ['Backspace', 14]])('keeps the table beside a line in which %s has nothing left to erase', (key, place) => {
  const editor = new Editor({ extensions: fieldExtensions, content: '<p>上</p><table><tr><td>燕子</td></tr></table><p>下</p>' })
  const before = readField(editor)
  editor.commands.setTextSelection(place)
  for (let press = 0; press < 2; press += 1) editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
  expect(readField(editor)).toBe(before)
  editor.destroy()
})
