/*
 * Checks which answer each blank has after a change of the text, by feeding followBlanks
 * transactions on a minimal document.
 */
import { Schema } from '@tiptap/pm/model'
import { EditorState, type Transaction } from '@tiptap/pm/state'
import { expect, it } from 'vitest'
import { followBlanks } from './followBlanks'

/**
 * Text sits directly in the document, without paragraphs, so positions equal string offsets from
 * 0.
 */
const schema = new Schema({ nodes: { doc: { content: 'text*' }, text: {} } })
/**
 * ProseMirror allows no empty text nodes, so an empty text becomes a document without children.
 */
const write = (text: string) => EditorState.create({ doc: schema.node('doc', null, text ? [schema.text(text)] : []) }).tr

// Deleting 3 to 6 from three blanks collapses the second, while the third moves from 6 to 3 and
// keeps its answer. Replacing everything collapses all: two new blanks for two lost ones take over
// the answers in order, but a single new one stays empty.
it.each<[string, string, (change: Transaction) => Transaction, string[]]>([
  ['the first of two is deleted', '__和__', (change) => change.delete(0, 2), ['乙']],
  ['the second of three alike is deleted', '__、__、__', (change) => change.delete(3, 6), ['甲', '丙']],
  ['two are deleted with the text between', '__、__、__', (change) => change.delete(0, 5), ['丙']],
  ['one comes before others', '__、__', (change) => change.insertText('__、', 0), ['', '甲', '乙']],
  ['one is typed right before another', '__', (change) => change.insertText('_', 0).insertText('和', 1), ['', '甲']],
  ['one becomes longer, and words come before it', '和__', (change) => change.insertText('_', 3).insertText('春天', 0), ['甲']],
  ['all is replaced by a corrected text', '__和__', (change) => change.insertText('___与___', 0, 5), ['甲', '乙']],
  ['all is replaced by another text', '__和__', (change) => change.insertText('__', 0, 5), ['']],
  ['a stored question gets our blanks for its own', '（ ）', (change) => change.insertText('__', 0, 3), ['甲']],
])('keeps answers with their blanks when %s', (_what, text, edit, answers) => {
  // At least one answer is given, so that a text without underscores has one waiting.
  const own = ['甲', '乙', '丙'].slice(0, Math.max(1, text.match(/_+/g)?.length ?? 0))
  expect(followBlanks(own, edit(write(text)))).toEqual(answers)
})

it('gives a blank its answer back when its deletion is undone, and keeps what was written since', () => {
  expect(followBlanks(['丁'], write('和__').insertText('__', 0), ['甲', '乙'])).toEqual(['甲', '丁'])
  // One blank split in two can't tell whose its answer is, so the earlier answers fill both.
  expect(followBlanks(['甲'], write('____').insertText('和', 2), ['甲', '乙'])).toEqual(['甲', '乙'])
})
