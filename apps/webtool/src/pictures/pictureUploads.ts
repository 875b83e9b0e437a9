import { reactive } from 'vue'
import { logFailure } from '@teaching/failure-log'
import { uploadCheckDefaults, uploadFileToOss } from '../shell/storage'

type PictureResult = { status: 'done'; src: string; uploadId: undefined } | { status: 'error'; message: string }

export interface PictureUpload {
  file: File
  /** Shows the picture while it is on its way. */
  preview: string
  percent: number
  /** How it ended. */
  result?: PictureResult
}

/**
 * Uploads by their id. Results stay here, so that a picture that an undo brings back finds its own again instead of
 * waiting for ever.
 */
export const pictureUploads = reactive(new Map<string, PictureUpload>())

let last: Promise<unknown> = Promise.resolve()

/** Pictures of one pick go one after the other. */
export function startPictureUpload(id: string, file: File): void {
  const upload = reactive<PictureUpload>({ file, preview: URL.createObjectURL(file), percent: 0 })
  pictureUploads.set(id, upload)
  last = last.then(async () => { upload.result = await send(file, (percent) => { upload.percent = percent }) })
}

/** A picture that came inside pasted text goes to the storage like any other; answers the id of its upload. */
export function uploadPastedPicture(address: string): string {
  const uploadId = crypto.randomUUID()
  startPictureUpload(uploadId, readDataAddress(address))
  return uploadId
}

function readDataAddress(address: string): File {
  const [, type = 'image/png', base64, text = ''] = /^data:([^;,]+)[^,]*?(;base64)?,([\s\S]*)$/.exec(address) ?? []
  const bytes = base64 ? Uint8Array.from(atob(text), (character) => character.charCodeAt(0)) : decodeURIComponent(text)
  return new File([bytes], `image.${type.split(/[/+]/)[1]}`, { type })
}

/** A text is only whole once its pictures have arrived, or can't. */
export function whenPicturesArrived(): Promise<unknown> {
  return last
}

async function send(file: File, onProgress: (percent: number) => void): Promise<PictureResult> {
  try {
    const renamed = new File([file], `${Date.now()}.${file.name.split('.').at(-1)}`, { type: file.type })
    const { success, saveFilePath, statusCode } = await uploadFileToOss(uploadCheckDefaults, renamed, { onProgress })
    return success ? { status: 'done', src: saveFilePath, uploadId: undefined } : { status: 'error', message: String(statusCode) }
  } catch (error) {
    logFailure('upload a picture', error)
    return { status: 'error', message: error instanceof Error ? error.message : String(error || '上传失败') }
  }
}
