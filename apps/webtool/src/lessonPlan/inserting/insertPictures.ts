import type { Editor } from '@tiptap/core'
import { takePictures } from '../../pictures/takePictures'
import { editorPluginOptions } from '../editorPluginOptions'

/** Puts pictures into the text at once and uploads them from there. */
export async function insertPictures(editor: Editor, given?: File[]): Promise<void> {
  for (const picture of await takePictures(editorPluginOptions['image-uploader'], given)) {
    editor.chain().focus().insertCard('image', { status: 'uploading', ...picture }).run()
  }
}
