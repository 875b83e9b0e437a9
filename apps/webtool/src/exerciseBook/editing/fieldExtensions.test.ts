import { Editor } from '@tiptap/core'
import { expect, it } from 'vitest'
import { Pasting } from '../../pasting/Pasting'
import { fieldExtensions } from './fieldExtensions'
import { readField } from './fieldPictures'

it('keeps the room that is left for answers, and makes it no larger when the question is opened again', () => {
  const editor = new Editor({ extensions: fieldExtensions, content: '<p>画<strong><br></strong>画</p><p></p><table><tr><td>动物</td></tr><tr><td></td></tr></table>' })
  const stored = readField(editor)
  expect(stored.match(/<p><br><\/p>/g)).toHaveLength(2)
  editor.commands.setContent(stored)
  expect(editor.getHTML().match(/<br>/g)).toHaveLength(1)
  expect(readField(editor)).toBe(stored)
  editor.destroy()
})

it('writes on behind a picture that was pressed', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>看图<img src="/swallow.png"></p>' })
  editor.commands.setNodeSelection(3)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'x', bubbles: true }))
  editor.commands.insertContent('写话')
  expect(readField(editor)).toBe('<p>看图<img src="/swallow.png">写话</p>')
  editor.destroy()
})

it.each([['Delete', 2], ['Backspace', 14]])('keeps the table beside a line in which %s has nothing left to erase', (key, place) => {
  const editor = new Editor({ extensions: fieldExtensions, content: '<p>上</p><table><tr><td>燕子</td></tr></table><p>下</p>' })
  const before = readField(editor)
  editor.commands.setTextSelection(place)
  for (let press = 0; press < 2; press += 1) editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
  expect(readField(editor)).toBe(before)
  editor.destroy()
})
