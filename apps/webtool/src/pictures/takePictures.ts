import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { pickFiles } from '../ui/pickFiles'
import { startPictureUpload } from './pictureUploads'

const extensions = ['svg', 'png', 'bmp', 'jpg', 'jpeg', 'gif', 'tif', 'tiff', 'emf', 'webp']

export const isPicture = ({ name }: File) => extensions.includes(name.split('.').at(-1)!.toLowerCase())

export interface PictureLimits {
  /** How many pictures one pick may bring. */
  multiple: number
  /** In bytes. */
  limitSize: number
}

/**
 * Takes the given pictures, or lets the teacher pick some, and starts their uploads: a text can show them at once. One
 * that can't be taken stops the whole pick.
 */
export async function takePictures({ multiple, limitSize }: PictureLimits, given?: File[]) {
  const files = (given ?? await pickFiles('image/*', true)).slice(0, given ? undefined : multiple)
  if (files.some((file) => file.size > limitSize)) {
    showToast(useI18n().t('common.pictureTooLarge', { count: limitSize / 1024 / 1024 }), 'error')
    return []
  }
  const sizes = await Promise.all(files.map(readSize)).catch(() => undefined)
  if (!sizes) {
    showToast('read image failed', 'error')
    return []
  }
  return files.map((file, index) => {
    const uploadId = crypto.randomUUID()
    startPictureUpload(uploadId, file)
    return { uploadId, size: sizes[index]! }
  })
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
