import './missingPicture.css'
import { useI18n } from '../shell/locale/LocalI18n'

/** Goes with the class `missing-picture`. */
export const missingPictureText = () => useI18n().t('common.missingPicture')

/** The pictures behind the frames. */
const framed = new WeakMap<Element, HTMLImageElement>()

/** Puts a frame in the place of a picture that has no usable source. */
export function frameMissingPicture(picture: HTMLImageElement): void {
  const frame = document.createElement('span')
  frame.className = 'missing-picture'
  frame.textContent = missingPictureText()
  framed.set(frame, picture)
  picture.replaceWith(frame)
}

/** Lets pictures load anew, as the line may be back since. Answers how many frames stay: nobody knows an address for them. */
export function tryPicturesAgain(root: Element): number {
  const frames = [...root.querySelectorAll('.missing-picture')]
  return frames.filter((frame) => {
    const picture = framed.get(frame)
    const source = picture?.getAttribute('src')
    if (!picture || !source) return true
    picture.crossOrigin = 'anonymous'
    // The same address again makes the browser ask again.
    picture.src = source
    frame.replaceWith(picture)
    return false
  }).length
}
