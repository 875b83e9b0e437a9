import type { Editor } from '@tiptap/core'
import { showToast } from '../../shell/utils/showToast'
import { startPictureUpload } from '../cards/pictureUploads'
import { editorPluginOptions } from '../editorPluginOptions'
import { engineTexts } from '../engineTexts'
import { pickFiles } from './pickFiles'

const extensions = ['svg', 'png', 'bmp', 'jpg', 'jpeg', 'gif', 'tif', 'tiff', 'emf', 'webp']

export const isPicture = ({ name }: File) => extensions.includes(name.split('.').at(-1)!.toLowerCase())

/** Puts pictures into the text at once and uploads them from there. One that can't be taken stops the whole pick. */
export async function insertPictures(editor: Editor, given?: File[]): Promise<void> {
  const { multiple, limitSize } = editorPluginOptions['image-uploader']
  const files = (given ?? await pickFiles('image/*', true)).slice(0, given ? undefined : multiple)
  if (files.some((file) => file.size > limitSize)) {
    showToast(engineTexts.pictureTooLarge.replace('$size', `${limitSize / 1024 / 1024}M`), 'error')
    return
  }
  const sizes = await Promise.all(files.map(readSize)).catch(() => undefined)
  if (!sizes) {
    showToast('read image failed', 'error')
    return
  }
  for (const [index, file] of files.entries()) {
    const uploadId = crypto.randomUUID()
    startPictureUpload(uploadId, file)
    editor.chain().focus().insertCard('image', { status: 'uploading', uploadId, size: sizes[index] }).run()
  }
}

async function readSize(file: File) {
  const address = URL.createObjectURL(file)
  try {
    const picture = new Image()
    picture.src = address
    await picture.decode()
    const { naturalWidth, naturalHeight } = picture
    return { width: naturalWidth, height: naturalHeight, naturalWidth, naturalHeight }
  } finally {
    URL.revokeObjectURL(address)
  }
}
