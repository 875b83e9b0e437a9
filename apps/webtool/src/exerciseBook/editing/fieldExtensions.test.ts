import { Editor } from '@tiptap/core'
import { expect, it } from 'vitest'
import { Pasting } from '../../pasting/Pasting'
import { fieldExtensions } from './fieldExtensions'
import { readField } from './fieldPictures'

it('writes on behind a picture that was pressed', () => {
  const editor = new Editor({ extensions: [...fieldExtensions, Pasting], content: '<p>看图<img src="/swallow.png"></p>' })
  editor.commands.setNodeSelection(3)
  editor.view.dom.dispatchEvent(new KeyboardEvent('keydown', { key: 'x', bubbles: true }))
  editor.commands.insertContent('写话')
  expect(readField(editor)).toBe('<p>看图<img src="/swallow.png">写话</p>')
  editor.destroy()
})
