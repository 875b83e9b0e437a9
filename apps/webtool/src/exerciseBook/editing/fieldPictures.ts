import type { Editor } from '@tiptap/core'
import { nextTick } from 'vue'
import { pictureUploads, uploadPastedPicture, whenPicturesArrived } from '../../pictures/pictureUploads'
import { type PictureLimits, takePictures } from '../../pictures/takePictures'
import { showToast } from '../../shell/utils/showToast'
import { pickFiles } from '../../ui/pickFiles'

const limits: PictureLimits = { multiple: 2, limitSize: 5 * 1024 * 1024 }
/** A photo as large as it comes would fill the question's card. */
const widest = 360

let taking: Promise<unknown> = Promise.resolve()

export async function insertPictures(editor: Editor, given?: File[]): Promise<void> {
  const files = given ?? (await pickFiles('image/*', true)).slice(0, limits.multiple)
  // At once: by the time the pictures are read the teacher may write in another field.
  if (!given) editor.commands.focus()
  taking = Promise.all([taking, insert(editor, files)])
}

/** Pictures that couldn't be stored and have left their texts. */
let lost = 0

/** Questions are saved with all their pictures; answers whether these are there. */
export async function whenPicturesSettled(): Promise<boolean> {
  const before = lost
  await taking
  await whenPicturesArrived()
  await nextTick()
  return lost === before
}

async function insert(editor: Editor, files: File[]): Promise<void> {
  for (const { uploadId, size } of await takePictures(limits, files)) {
    const attrs = { uploadId, src: pictureUploads.get(uploadId)!.preview, width: Math.min(size.width, widest) }
    editor.commands.insertContent({ type: 'image', attrs })
  }
}

/** Gives pictures that have arrived their address, takes out those that can't, and sends off those that were pasted. */
export function settlePictures(editor: Editor): void {
  const { tr, doc } = editor.state
  doc.descendants((node, position) => {
    if (node.type.name !== 'image') return
    const { src, uploadId } = node.attrs as { src: string; uploadId: string | null }
    const result = uploadId ? pictureUploads.get(uploadId)?.result : undefined
    if (result?.status === 'done') {
      const { naturalWidth = widest } = editor.view.nodeDOM(position) as Partial<HTMLImageElement> | null ?? {}
      const width: unknown = node.attrs.width ?? Math.min(naturalWidth || widest, widest)
      tr.setNodeMarkup(tr.mapping.map(position), undefined, { ...node.attrs, width, src: result.src, uploadId: null })
    } else if (result) {
      tr.delete(tr.mapping.map(position), tr.mapping.map(position + node.nodeSize))
      lost += 1
      showToast('上传失败，请重试~', 'error')
    } else if (!uploadId && src.startsWith('data:')) {
      tr.setNodeAttribute(tr.mapping.map(position), 'uploadId', uploadPastedPicture(src))
    }
  })
  if (tr.docChanged) editor.view.dispatch(tr.setMeta('addToHistory', false))
}

/** The text to keep. Empty fields say nothing, and pictures on their way aren't part of it yet. */
export function readField(editor: Editor): string {
  if (editor.isEmpty) return ''
  return editor.getHTML()
    // It would give empty lines no height, and leave no room to write in a table or below a question.
    .replace(/(<p[^>]*>)(?=<\/p>)/g, '$1<br>')
    .replace(/<img[^>]* data-uploading[^>]*>/g, '')
    // A browser would draw several blanks as one.
    .replace(/ (?= )/g, '&nbsp;')
}
