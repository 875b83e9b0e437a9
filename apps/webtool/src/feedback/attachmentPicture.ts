/*
 * Chooses by the extension what the page shows for an attachment. For a video it loads the chosen
 * file itself, not the saved one, and draws a frame of it; whatever goes wrong there ends in the
 * sheet of paper, so that an upload never fails for want of a picture.
 */
import { inTime } from '@teaching/in-time'
import filePicture from './pictures/file.svg'

export { filePicture }

const imageSuffixes = new Set(['.jpeg', '.jpg', '.png', '.gif', '.bmp', '.tif', '.psd', '.ai', '.cdr', '.eps', '.svg'])
const videoSuffixes = new Set([
  '.mp4', '.flv', '.f4v', '.webm', '.m4v', '.mov', '.3gp', '.3g2', '.rm', '.rmvb', '.wmv', '.avi', '.asf', '.mpg', '.mpeg', '.mpe', '.ts',
  '.div', '.dv', '.divx', '.vob', '.dat', '.mkv', '.lavf', '.cpk', '.dirac', '.ram', '.qt', '.fli', '.flc', '.mod',
])

/** What stands for an attachment in the page: itself, a moment of the video, or a sheet of paper. */
export async function attachmentPicture(file: File, suffix: string, savedUrl: string): Promise<string> {
  const kind = suffix.toLowerCase()
  if (imageSuffixes.has(kind)) return savedUrl
  return (videoSuffixes.has(kind) && await takeVideoPicture(file)) || filePicture
}

/** Browsers play few of these kinds, and say nothing about some of the others. */
const patienceMs = 4000

/**
 * The address returned is a blob's, which the receiver has to revoke. A canvas without pixels, as
 * for a file with sound alone, gives no blob and so no picture.
 */
async function takeVideoPicture(file: File): Promise<string | undefined> {
  const video = document.createElement('video')
  const address = URL.createObjectURL(file)
  try {
    await inTime(new Promise<void>((resolve, reject) => {
      video.onerror = () => reject(new Error('The video cannot be played'))
      // A video shorter than a second seeks to its end, so that `onseeked` still comes.
      video.onloadeddata = () => { video.currentTime = 1 }
      video.onseeked = () => resolve()
      video.muted = true
      video.preload = 'auto'
      video.src = address
    }), patienceMs, () => { throw new Error('The video does not start') })
    const canvas = Object.assign(document.createElement('canvas'), { width: video.videoWidth, height: video.videoHeight })
    canvas.getContext('2d')!.drawImage(video, 0, 0)
    const picture = await new Promise<Blob | null>((resolve) => { canvas.toBlob(resolve) })
    return picture ? URL.createObjectURL(picture) : undefined
  } catch {
    return undefined
  } finally {
    video.removeAttribute('src')
    // Frees the address of the file, not that of the picture, which is still to be shown.
    URL.revokeObjectURL(address)
  }
}
