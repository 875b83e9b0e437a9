/*
 * Checks how lines of lists keep their kind, level and number while a plan is edited. A case opens
 * stored HTML in a real editor, places the cursor by a known text, mostly 'here', and then runs a
 * command, sends a key or pastes. Most cases compare what writePlan makes of the document
 * afterwards, where the start of each ol shows whether the counting went on. The helpers at the
 * top build the stored markup, so the expected values read as lists of items with a number and a
 * level.
 */
import { Editor } from '@tiptap/core'
import { closeHistory } from '@tiptap/pm/history'
import { EditorState, TextSelection } from '@tiptap/pm/state'
import { cellAround } from '@tiptap/pm/tables'
import { expect, it } from 'vitest'
import { openPlan, planExtensions } from '../createPlanEditor'
import { writePlan } from '../document/writePlan'
import { writeText } from '../document/writeText'
import { runPlugin } from '../editorPlugins'

/**
 * The start is the number of the first item and the level counts from 0. A deeper list stands
 * behind the one above and not inside it, so a step with one substep is two ol elements in a row.
 */
const list = (start: number, level: number, ...items: string[]) => `<ol start="${start}" data-indent="${level}">${items.map((item) => `<li>${item}</li>`).join('')}</ol>`
/**
 * Only an item whose text is exactly 'p' is ticked. Others, also the '<br>' of an empty item, are
 * still to do.
 */
const tasks = (...items: string[]) => `<ul class="task-list" data-indent="0">${items.map((item) => `<li><card type="inline" name="checkbox" value="data:${encodeURIComponent(JSON.stringify({ checked: item === 'p' }))}"></card>${item}</li>`).join('')}</ul>`

/**
 * The cursor lands before the first letter of the text node that equals the place exactly. The
 * walk doesn't stop at a match, so of several equal texts the last one wins, and the texts of a
 * case should differ.
 */
function editorAt(place: string, stored: string): Editor {
  const editor = new Editor({ element: document.createElement('div'), extensions: planExtensions() })
  openPlan(editor, stored)
  editor.state.doc.descendants((node, position) => { if (node.text === place) editor.commands.setTextSelection(position) })
  return editor
}

/** Cuts what is chosen, as the browser does, and answers what can be pasted. */
function cut(editor: Editor): string {
  // The markup has to be taken before the deletion, because the selection no longer holds anything
  // afterwards. The transaction carries the same mark that ProseMirror sets for a real cut.
  const { dom } = editor.view.serializeForClipboard(editor.state.selection.content())
  editor.chain().deleteSelection().setMeta('uiEvent', 'cut').run()
  return dom.innerHTML
}

// Deeper lines interrupt the counting of a level but don't end it. In the third case 'here' moves
// to level 1, which leaves a, c, e and g on level 0 as 1 to 4, while the deeper lists between them
// each begin at 1.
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

// On level 1 the empty item moves out and becomes number 2, so c joins its list as number 3. On
// level 0 there is no level left to go to: the item turns into a plain paragraph and c becomes 2.
it.each([
  ['goes out by one level', list(1, 0, 'a') + list(1, 1, 'b', 'here') + list(2, 0, 'c'), list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, '<br>', 'c')],
  ['leaves the list, which goes on counting', list(1, 0, 'a', 'here', 'c'), `${list(1, 0, 'a')}<p><br></p>${list(2, 0, 'c')}`],
])('an empty item that is ended %s', (_case, before, after) => {
  const editor = editorAt('here', before)
  const { from } = editor.state.selection
  editor.commands.deleteRange({ from, to: from + 'here'.length })
  editor.commands.leaveEmptyLine()
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// Both ways out of the list must treat the rest alike. The third item c ends up in a list of its
// own that starts at 2, because only a is still counted above it.
it.each([
  ['text', (editor: Editor) => editor.commands.toggleFlatList('number'), '<p>here</p>'],
  ['a heading', (editor: Editor) => runPlugin(editor, 'heading', 'h3'), '<h3>here</h3>'],
])('an item that becomes %s leaves the list, which goes on counting', (_what, change, item) => {
  const editor = editorAt('here', list(1, 0, 'a', 'here', 'c'))
  change(editor)
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'a') + item + list(2, 0, 'c'))
  editor.destroy()
})

// The entry c behind the note starts as 3, after a and 'here'. A split above makes it 4, a join
// makes it 2, and so does moving a to level 1, where it no longer counts. Switching to bullets and
// back must find the 3 again. The list under the next heading starts at 1 throughout.
it.each([
  ['an entry more', (editor: Editor) => editor.commands.splitBlock(), list(1, 0, 'a', '<br>', 'here'), 4],
  ['an entry less', (editor: Editor) => editor.commands.takeLineBack(), list(1, 0, 'a<br>here'), 2],
  ['a deeper first entry', (editor: Editor) => editor.chain().setTextSelection(1).shiftListIndent(1).run(), list(1, 1, 'a') + list(1, 0, 'here'), 2],
  ['bullets for a moment', (editor: Editor) => editor.chain().toggleFlatList('bullet').run() && editor.commands.toggleFlatList('number'), list(1, 0, 'a', 'here'), 3],
])('a list counts on behind a note when the one above gets %s', (_case, change, above, number) => {
  const editor = editorAt('here', `${list(1, 0, 'a', 'here')}<p>note</p>${list(3, 0, 'c')}<h2>next</h2>${list(1, 0, 'd')}`)
  change(editor)
  expect(writePlan(editor.state.doc)).toBe(`${above}<p>note</p>${list(number, 0, 'c')}<h2>next</h2>${list(1, 0, 'd')}`)
  editor.destroy()
})

// The joined line becomes a second line of item a, written with a break. It takes no number, so c
// follows in the same list as number 2.
it('stores further lines of an item without numbers of their own', () => {
  const editor = editorAt('here', list(1, 0, 'a', 'here', 'c'))
  editor.commands.takeLineBack()
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'a<br>here', 'c'))
  editor.destroy()
})

// Offset 0 leaves the cursor before the word and offset 1 puts it behind, so Enter opens the new
// line above or below. In both cases the tick has to stay with the word.
it.each([
  ['above', 0, tasks('<br>', 'p')],
  ['below', 1, tasks('p', '<br>')],
])('a new task %s a finished one is still to do', (_place, offset, after) => {
  const editor = editorAt('p', tasks('p'))
  editor.commands.setTextSelection(editor.state.selection.from + offset)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }))
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// With nothing above, the new item takes the list below into its own, so c becomes 2. Between two
// lists the typed 1 starts a new count: a stays 1, 'here' is 1 again and c goes on from it with 2.
it.each([
  ['its first one', `<p>here</p>${list(1, 0, 'c')}`, list(1, 0, 'here', 'c')],
  ['another', `${list(1, 0, 'a')}<p>here</p>${list(2, 0, 'c')}`, list(1, 0, 'a') + list(1, 0, 'here') + list(2, 0, 'c')],
])('who types "1. " above a list begins %s', (_what, before, after) => {
  const editor = editorAt('here', before)
  const { view, state: { selection: { from } } } = editor
  view.dispatch(view.state.tr.insertText('1.'))
  // Only the blank goes through the input handlers, because input rules look at the text before
  // the cursor together with what is about to be written. The sign is in the document already, so
  // the blank belongs two positions behind the old cursor.
  view.someProp('handleTextInput', (write) => write(view, from + 2, from + 2, ' ', () => view.state.tr))
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('keeps a chosen picture when Enter begins the next item', () => {
  const editor = editorAt('here', list(1, 0, 'here<card type="inline" name="image" value="data:%7B%7D"></card>'))
  // The picture follows the four letters directly, so its position is the start of the text plus
  // 4. With the picture itself selected, an ordinary split would put the new line in its place.
  editor.commands.setNodeSelection(editor.state.selection.from + 'here'.length)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }))
  expect(writePlan(editor.state.doc)).toMatch(/here<card [^>]*name="image".*<li><br><\/li>/)
  editor.destroy()
})

// Backspace is pressed before the first letter and Delete behind the last. The joined line keeps
// the kind and level of the upper one: 'bhere' stays on level 1, and 'herea' stays a paragraph
// although a came out of a list. Where a paragraph between two lists disappears, they become one.
it.each([
  ['Backspace', 'below a list', `${list(1, 0, 'a', 'b')}<p>here</p>${list(3, 0, 'c')}`, list(1, 0, 'a', 'bhere', 'c')],
  ['Delete', 'of a list', list(1, 0, 'a', 'here', 'c'), list(1, 0, 'a', 'herec')],
  ['Backspace', 'below a deeper list', list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, 'here', 'c'), list(1, 0, 'a') + list(1, 1, 'bhere') + list(2, 0, 'c')],
  ['Delete', 'above a deeper list', list(1, 0, 'here') + list(1, 1, 'b', 'c'), list(1, 0, 'hereb') + list(1, 1, 'c')],
  ['Delete', 'above a list', `<p>here</p>${list(1, 0, 'a', 'b')}`, `<p>herea</p>${list(1, 0, 'b')}`],
])('%s in a line %s joins it to the one beside it at once', (key, _place, before, after) => {
  const editor = editorAt('here', before)
  if (key === 'Delete') editor.commands.setTextSelection(editor.state.selection.$from.end())
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }))
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// Only 'here' moves out, to become number 2 on level 0. Its neighbour c stays on level 1 and is
// now the first there.
it('takes the first entry out of a deeper list alone by Backspace', () => {
  const editor = editorAt('here', list(1, 0, 'a') + list(1, 1, 'here', 'c'))
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Backspace', bubbles: true, cancelable: true }))
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'a', 'here') + list(1, 1, 'c'))
  editor.destroy()
})

// The first pasted line joins the text at the cursor, the further ones become lines of their own.
// In the last case the lettered options stay paragraphs, while b and c are entries, so behind the
// options the list goes on with c as 2 and d as 3.
it.each([
  ['as they are written', 'B. pear\nC. plum', '<p>here</p>', '<p>hereB. pear</p><p>C. plum</p>'],
  ['as entries of the list they come into', 'b\nc', list(1, 0, 'here', 'd'), list(1, 0, 'hereb', 'c', 'd')],
  ['with the options below their questions', 'b\nA. pear\nB. plum\nc', list(1, 0, 'here', 'd'), `${list(1, 0, 'hereb')}<p>A. pear</p><p>B. plum</p>${list(2, 0, 'c', 'd')}`],
])('takes pasted lines %s', (_how, text, before, after) => {
  const editor = editorAt('here', before)
  editor.commands.setTextSelection(editor.state.selection.$from.end())
  // Offers plain text and nothing else, so that neither HTML nor files can decide how the lines
  // are taken.
  const clipboardData = { getData: (type: string) => (type === 'text/plain' ? text : ''), files: [] }
  editor.view.pasteText(text, { clipboardData } as unknown as ClipboardEvent)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('takes questions into a list with their pictures below them', () => {
  const editor = editorAt('here', list(1, 0, 'here', 'd'))
  editor.commands.setTextSelection(editor.state.selection.$from.end())
  editor.view.pasteHTML('<p>b</p><p><img src="/a.png"></p><p>c</p>')
  // Only the place of the picture matters here, so its whole card is replaced by one word before
  // the comparison.
  expect(writePlan(editor.state.doc).replace(/<card.*?<\/card>/, 'picture')).toBe(`${list(1, 0, 'hereb')}<p>picture</p>${list(2, 0, 'c', 'd')}`)
  editor.destroy()
})

it('takes a text that was copied whole into a list, without its blank lines, and writes on behind it', () => {
  const editor = editorAt('here', list(1, 0, 'here', 'd'))
  editor.commands.setTextSelection(editor.state.selection.$from.end())
  // ProseMirror writes this attribute on what it copies. The two zeros say that both ends are
  // closed, so whole paragraphs come in; b must join the words at the cursor all the same. The
  // mark written next shows that the cursor ends up behind c.
  editor.view.pasteHTML('<p data-pm-slice="0 0 []">b</p><p><br></p><p>c</p>')
  editor.commands.insertContent('!')
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'hereb', 'c!', 'd'))
  editor.destroy()
})

// An item with words stays, gets an empty paragraph below it, and c begins a list of its own at 3.
// An empty item turns into that paragraph itself, so nothing is left above c and it becomes 1.
it.each([
  ['an item', list(1, 0, 'a', 'here', 'c'), `${list(1, 0, 'a', 'here')}<p><br></p>${list(3, 0, 'c')}`],
  ['an empty item', list(1, 0, 'here', 'c'), `<p><br></p>${list(1, 0, 'c')}`],
])('makes room for a table below %s, and the list goes on counting', (item, before, after) => {
  const editor = editorAt('here', before)
  const { from } = editor.state.selection
  if (item === 'an empty item') editor.commands.deleteRange({ from, to: from + 'here'.length })
  editor.commands.writeBelowLine()
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

const bullets = (level: number, ...items: string[]) => `<ul data-indent="${level}">${items.map((item) => `<li>${item}</li>`).join('')}</ul>`
/**
 * On level 0 this counts a, first, c, last and f as 1 to 5, with d on level 1 between 3 and 4.
 */
const several = list(1, 0, 'a', 'first', 'c') + list(1, 1, 'd') + list(4, 0, 'last', 'f')

// Each chosen line moves by one level from where it is: first, c and last go to 1, d goes to 2. On
// level 1 'last' is then number 3, as d below it doesn't count there, and on level 0 only a and f
// remain as 1 and 2.
it.each([
  ['moves them to the next level', (editor: Editor) => editor.commands.shiftListIndent(1), list(1, 0, 'a') + list(1, 1, 'first', 'c') + list(1, 2, 'd') + list(3, 1, 'last') + list(2, 0, 'f')],
  ['gives all the same kind', (editor: Editor) => editor.commands.toggleFlatList('bullet'), bullets(0, 'a', 'first', 'c') + bullets(1, 'd') + bullets(0, 'last', 'f')],
  ['ends them', (editor: Editor) => editor.commands.toggleFlatList('number'), `${list(1, 0, 'a')}<p>first</p><p>c</p><p>d</p><p>last</p>${list(2, 0, 'f')}`],
])('a choice over several levels %s, and stays chosen', (_case, change, after) => {
  const editor = editorAt('first', several)
  const { from } = editor.state.selection
  editor.state.doc.descendants((node, position) => { if (node.text === 'last') editor.commands.setTextSelection({ from, to: position + 4 }) })
  change(editor)
  expect(writePlan(editor.state.doc)).toBe(after)
  // The words are read back without a separator, so the four chosen lines run together. A
  // selection that shrank or slipped would give another text.
  const { selection, doc } = editor.state
  expect(doc.textBetween(selection.from, selection.to)).toBe('firstcdlast')
  editor.destroy()
})

it.each([
  ['a text below deeper steps', 'number', 'here', list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, 'here', 'd')],
  ['all that is chosen', 'bullet', 'd', list(1, 0, 'a') + bullets(1, 'b') + bullets(0, 'here', 'd')],
] as const)('makes a list of %s, each line on its level', (_what, name, last, after) => {
  const editor = editorAt(last, `${list(1, 0, 'a') + list(1, 1, 'b')}<p>here</p>${list(2, 0, 'd')}`)
  const { from } = editor.state.selection
  // In the first case both ends are the same place, which leaves a mere cursor in the paragraph.
  // In the second the choice runs from b to the start of d, over lines of two levels and a text
  // without any.
  editor.state.doc.descendants((node, position) => { if (node.text === (last === 'd' ? 'b' : 'here')) editor.commands.setTextSelection({ from: position, to: from }) })
  editor.commands.toggleFlatList(name)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// A typed 1 starts a new count, so c is 2 behind it; a typed 2 goes on from a and pushes c to 3. A
// task has no number and leaves c at 2. The long number isn't taken as a sign of a list, and its
// blank is missing since no handler wrote it.
it.each([
  ['1.', ['1. a', '1. ', '2. c']],
  ['2.', ['1. a', '2. ', '3. c']],
  ['[x]', ['1. a', '☑ ', '2. c']],
  ['1934.', ['1. a', '1934.', '2. c']],
])('begins what %s says between steps', (sign, after) => {
  const editor = editorAt(sign, `${list(1, 0, 'a')}<p>${sign}</p>${list(2, 0, 'c')}`)
  const { view, state: { tr, selection: { $from } } } = editor
  view.someProp('handleTextInput', (write) => write(view, $from.end(), $from.end(), ' ', () => tr))
  expect(writeText(editor.state.doc.content).split('\n')).toEqual(after)
  editor.destroy()
})

it('leaves the cursor where it is when a task is ticked', () => {
  const editor = editorAt('p', tasks('p'))
  const press = new MouseEvent('mousedown', { bubbles: true, cancelable: true })
  editor.view.dom.querySelector('input')!.dispatchEvent(press)
  // A browser moves the cursor and the focus on mousedown, unless the event is cancelled.
  expect(press.defaultPrevented).toBe(true)
  editor.destroy()
})

it('copies words out of a line without its list', () => {
  const editor = editorAt('here', list(1, 0, 'here'))
  // Lines of lists are paragraphs directly in the document, so the text begins at position 1, and
  // 2 to 4 are the letters 'er'.
  editor.commands.setTextSelection({ from: 2, to: 4 })
  const { dom } = editor.view.serializeForClipboard(editor.state.selection.content())
  expect([...dom.querySelectorAll('*')].map(({ localName, textContent }) => [localName, textContent])).toEqual([['p', 'er']])
  openPlan(editor, '')
  editor.view.pasteHTML(dom.innerHTML)
  expect(writePlan(editor.state.doc)).toBe('<p>er</p>')
  editor.destroy()
})

// The choice covers the words of the line but not its borders. That is why the pasted heading
// gives only its words, and the entry, heading or note keeps its own kind.
it.each([
  ['an entry', list(1, 0, 'a', 'here', 'c'), list(1, 0, 'a', 'new', 'c')],
  ['a heading', '<h2>here</h2>', '<h2>new</h2>'],
  ['a note', '<p>here</p>', '<p>new</p>'],
])('words that are pasted in the place of those of %s leave it one', (_what, before, after) => {
  const editor = editorAt('here', before)
  const { from } = editor.state.selection
  editor.commands.setTextSelection({ from, to: from + 'here'.length })
  editor.view.pasteHTML('<h3>new</h3>')
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('leaves the cursor in its line of a list when a newer text comes', () => {
  const editor = editorAt('here', `<p>note</p>${list(1, 0, 'a', 'here', 'c')}`)
  // The editor's element isn't part of the page, so it can't have the focus by itself. This makes
  // the view answer as if somebody were writing in it.
  editor.view.hasFocus = () => true
  openPlan(editor, `<p>note</p><p>new</p>${list(1, 0, 'a', 'here', 'c')}`)
  expect(editor.state.selection.$from.parent.textContent).toBe('here')
  editor.destroy()
})

// In the pasted markup d is the second entry of its list. Behind a, the emptied line takes b as
// number 2, so d has to become 3, whatever number it came with.
it.each([
  ['the deeper lines', '<ol><li>b<ol><li>c</li></ol></li><li>d</li></ol>', list(1, 0, 'a', 'b') + list(1, 1, 'c') + list(3, 0, 'd')],
  ['a note', '<ol><li>b</li></ol><p>note</p><ol start="2"><li>d</li></ol>', `${list(1, 0, 'a', 'b')}<p>note</p>${list(3, 0, 'd')}`],
])('goes on counting behind %s of a pasted list', (_what, pasted, after) => {
  const editor = editorAt('here', list(1, 0, 'a', 'here'))
  const { from } = editor.state.selection
  editor.commands.deleteRange({ from, to: from + 'here'.length })
  editor.view.pasteHTML(pasted)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('goes on counting below a step that is moved to the top with its note', () => {
  const editor = editorAt('here', `${list(1, 0, 'a', 'here')}<p>note</p>${list(3, 0, 'c')}`)
  const { from } = editor.state.selection
  // A border between two lines counts two positions. The eight letters and two borders therefore
  // end right before c, and both lines are cut whole.
  editor.commands.setTextSelection({ from, to: from + 'herenote'.length + 4 })
  const moving = cut(editor)
  editor.commands.setTextSelection(1)
  editor.view.pasteHTML(moving)
  expect(writePlan(editor.state.doc)).toBe(`${list(1, 0, 'here')}<p>note</p>${list(2, 0, 'a', 'c')}`)
  editor.destroy()
})

// A moved line is cut together with the border behind it, as when somebody drags whole lines. What
// stays behind is counted anew: with b gone, c is 2. A step put before a heading behind the note
// starts at 1, whereas a heading put between steps doesn't interrupt them, and c stays 3.
it.each([
  ['the last step goes first', 'c', 'here', `<h2>head</h2>${list(1, 0, 'c', 'here', 'b')}<p>note</p><h2>next</h2>`],
  ['a step goes before a heading', 'b', 'next', `<h2>head</h2>${list(1, 0, 'here', 'c')}<p>note</p>${list(1, 0, 'b')}<h2>next</h2>`],
  ['the first step goes before its heading', 'here', 'head', `${list(1, 0, 'here')}<h2>head</h2>${list(1, 0, 'b', 'c')}<p>note</p><h2>next</h2>`],
  ['a note goes before a heading', 'note', 'head', `<p>note</p><h2>head</h2>${list(1, 0, 'here', 'b', 'c')}<h2>next</h2>`],
  ['a note goes between steps', 'note', 'b', `<h2>head</h2>${list(1, 0, 'here')}<p>note</p>${list(2, 0, 'b', 'c')}<h2>next</h2>`],
  ['a heading goes between steps', 'head', 'c', `${list(1, 0, 'here', 'b')}<h2>head</h2>${list(3, 0, 'c')}<p>note</p><h2>next</h2>`],
  ['a heading comes back above its steps', 'head', 'here', `<h2>head</h2>${list(1, 0, 'here', 'b', 'c')}<p>note</p><h2>next</h2>`],
  ['a step comes back below the others', 'c', 'note', `<h2>head</h2>${list(1, 0, 'here', 'b', 'c')}<p>note</p><h2>next</h2>`],
])('lines keep their kind when %s', (_case, moved, place, after) => {
  const editor = editorAt(moved, `<h2>head</h2>${list(1, 0, 'here', 'b', 'c')}<p>note</p><h2>next</h2>`)
  const { view, state: { doc, selection: { from } } } = editor
  // One position behind the words lies between two blocks. From there the search goes forward to
  // the start of the next line, where the choice ends.
  editor.commands.setTextSelection({ from, to: TextSelection.near(doc.resolve(from + moved.length + 1)).from })
  const moving = cut(editor)
  editor.state.doc.descendants((node, position) => { if (node.text === place) editor.commands.setTextSelection(position) })
  view.pasteHTML(moving)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

const steps = list(1, 0, 'a') + list(1, 1, 'b') + list(2, 0, 'c') + list(1, 1, 'd') + list(3, 0, 'e', 'f')

// When c leaves without d, d joins b on level 1 and e becomes 2. Pasted back before d, it must
// restore the steps exactly. Behind the words of e, c joins that line, and the cut, which reached
// the start of d, brings along an empty line on level 1.
it.each([
  ['a step goes first with those below it', 'c', 'e', 'a', 0, list(1, 0, 'c') + list(1, 1, 'd') + list(2, 0, 'a') + list(1, 1, 'b') + list(3, 0, 'e', 'f')],
  ['the first steps go', 'a', 'e', undefined, 0, list(1, 0, 'e', 'f')],
  ['a step goes without those below it', 'c', 'd', undefined, 0, list(1, 0, 'a') + list(1, 1, 'b', 'd') + list(2, 0, 'e', 'f')],
  ['a step comes between deeper ones', 'c', 'd', 'd', 0, steps],
  ['steps come behind the words of another', 'c', 'd', 'e', 1, list(1, 0, 'a') + list(1, 1, 'b', 'd') + list(2, 0, 'ec') + list(1, 1, '<br>') + list(3, 0, 'f')],
] as const)('steps keep their levels and go on counting when %s', (_case, first, next, place, offset, after) => {
  const editor = editorAt(first, steps)
  const { view, state: { selection: { from } } } = editor
  // Reads the state at the time of the call, because the positions have shifted once the cut is
  // done.
  const find = (text: string) => { editor.state.doc.descendants((node, position) => { if (node.text === text) editor.commands.setTextSelection(position) }) }
  find(next)
  editor.commands.setTextSelection({ from, to: editor.state.selection.from })
  const moving = cut(editor)
  if (place) {
    find(place)
    editor.commands.setTextSelection(editor.state.selection.from + offset)
    view.pasteHTML(moving)
  }
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// The copied number 3 is dropped: with nothing above it, the pasted step is 1 and c follows as 2.
it('counts on from a step that is pasted into the empty line above the first one', () => {
  const editor = editorAt('here', `<p>here</p>${list(1, 0, 'c')}`)
  const { from } = editor.state.selection
  editor.commands.deleteRange({ from, to: from + 'here'.length })
  editor.view.pasteHTML(list(3, 0, 'b'))
  expect(writePlan(editor.state.doc)).toBe(list(1, 0, 'b', 'c'))
  editor.destroy()
})

it('a plan stays what it is when any part of its text, or of a cell, is cut and pasted back', () => {
  const table = '<table><tbody><tr><td><p>kl</p><p>m</p></td><td><p>n</p></td></tr></tbody></table>'
  const editor = editorAt('ab', `<h2>ab</h2>${list(1, 0, 'cd', 'e')}${list(1, 1, 'fg', 'h')}${list(3, 0, 'i')}${list(1, 1, 'k')}<p>note</p><h3>j</h3>${list(4, 0, 'l')}${tasks('p', 'q')}${table}<p>o</p>`)
  const { view, state: { doc, plugins } } = editor
  const stored = writePlan(doc)
  const places: { position: number; cell?: number }[] = []
  doc.descendants((node, start) => {
    for (let offset = 0; node.isTextblock && offset <= node.content.size; offset++) {
      const position = start + 1 + offset
      places.push({ position, cell: cellAround(doc.resolve(position))?.pos })
    }
  })
  // Both ends must lie in the same cell, or both outside tables, where the cell is undefined. A
  // choice may thus hold the whole table, but never runs from one cell into another.
  const choices = places.flatMap(({ position: from, cell }) => places.filter((end) => end.position > from && end.cell === cell).map(({ position: to }) => [from, to] as const))
  const changed = choices.filter(([from, to]) => {
    // Each choice starts from the first document again, so an earlier paste can't affect a later
    // one.
    view.updateState(EditorState.create({ doc, plugins, selection: TextSelection.create(doc, from, to) }))
    view.pasteHTML(cut(editor))
    return writePlan(view.state.doc) !== stored
  })
  expect(changed.map(([from, to]) => doc.textBetween(from, to, '|'))).toEqual([])
  editor.destroy()
})

// In the first case b goes on as a further line of entry 1, while c begins entry 2 together with
// 'here'. In the second the choice crosses the border and ends before d, so b remains a text and c
// joins the entry.
it.each([
  ['before the second line of an entry', '<ol start="1" data-indent="0"><li><p>a</p><p>here</p></li></ol>', 0, '<ol start="1" data-indent="0"><li>a<br>b</li><li>chere</li></ol>'],
  ['as texts for a choice from above a list', `<p>here</p>${list(1, 0, 'd')}`, 'here'.length + 2, `<p>b</p>${list(1, 0, 'cd')}`],
])('puts lines %s', (_how, before, chosen, after) => {
  const editor = editorAt('here', before)
  const { from } = editor.state.selection
  editor.commands.setTextSelection({ from, to: from + chosen })
  editor.view.pasteHTML('<p>b</p><p>c</p>')
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

// The choice covers both entries and the border between them, yet one empty entry must remain to
// write in. It counts as 1, so the list under the heading goes on with 2.
it('writes on in an empty entry when all entries of a list are erased', () => {
  const editor = editorAt('here', `${list(1, 0, 'here', 'b')}<h2>next</h2>${list(3, 0, 'c')}`)
  const { from } = editor.state.selection
  editor.commands.setTextSelection({ from, to: from + 'hereb'.length + 2 })
  editor.commands.deleteSelection()
  editor.commands.insertContent('new')
  expect(writePlan(editor.state.doc)).toBe(`${list(1, 0, 'new')}<h2>next</h2>${list(2, 0, 'c')}`)
  editor.destroy()
})

it('takes back what was erased and written, and does it again', () => {
  const editor = editorAt('here', `${list(1, 0, 'here', 'b')}<h2>next</h2><p>last</p>`)
  const { from } = editor.state.selection
  editor.commands.setTextSelection({ from, to: editor.state.doc.content.size - 1 })
  const texts = [editor.getText()]
  editor.commands.deleteSelection()
  texts.push(editor.getText())
  // Ends the group of the deletion in the history. Otherwise the writing could be merged with it,
  // and one undo would take back both.
  editor.view.dispatch(closeHistory(editor.state.tr))
  editor.commands.insertContent('new')
  texts.push(editor.getText())
  const seen = [editor.getText()]
  for (const step of ['undo', 'undo', 'redo', 'redo'] as const) {
    editor.commands[step]()
    seen.push(editor.getText())
  }
  // The texts are numbered 0 for the start, 1 for erased and 2 for written anew. Two undos lead
  // from 2 down to 0, and two redos lead back.
  expect(seen).toEqual([2, 1, 0, 1, 2].map((index) => texts[index]))
  editor.destroy()
})

// The choice ends at the start of the line of b, so it holds the heading and its border. Enter
// leaves a plain empty line there; a letter instead moves into the line of b and stays bold,
// whether it replaces the choice directly or follows a deletion.
it.each([
  ['Enter leaves an empty line', '<p><br></p><p>b</p>', (editor: Editor) => editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }))],
  ['a letter goes before the next line', '<p><strong>x</strong>b</p>', ({ view, state: { tr, selection: { from, to } } }: Editor) => view.someProp('handleTextInput', (write) => write(view, from, to, 'x', () => tr))],
  ['what is written next looks like it', '<p><strong>x</strong>b</p>', (editor: Editor) => {
    editor.commands.deleteSelection()
    editor.view.dispatch(editor.state.tr.insertText('x'))
  }],
])('in the place of a whole line %s', (_case, after, act) => {
  const editor = editorAt('here', '<h2><strong>here</strong></h2><p>b</p>')
  const { from } = editor.state.selection
  editor.commands.setTextSelection({ from, to: from + 'here'.length + 2 })
  act(editor)
  expect(writePlan(editor.state.doc)).toBe(after)
  editor.destroy()
})

it('lets nobody take back a text that came from elsewhere in the place of chosen lines', () => {
  const editor = editorAt('here', '<p>here</p><p>b</p>')
  editor.commands.setTextSelection({ from: 1, to: editor.state.doc.content.size - 1 })
  // Kept out of the history, so the undo below has no step of the writer to take back.
  editor.chain().setMeta('addToHistory', false).setContent('').run()
  editor.commands.undo()
  expect(editor.getText()).toBe('')
  editor.destroy()
})

it('still shows all numbers when a page has taken up the editor', () => {
  const editor = editorAt('b', list(3, 0, 'a', 'b'))
  // Tiptap's Vue component calls this when it takes up an editor, and the views are set again. The
  // list starts at 3, so its items must still carry 3 and 4.
  editor.createNodeViews()
  expect([...editor.view.dom.querySelectorAll('li')].map(({ value }) => value)).toEqual([3, 4])
  editor.destroy()
})
