import './missingPicture.css'
import { useI18n } from '../shell/locale/LocalI18n'

/** Goes with the class `missing-picture`. */
export const missingPictureText = () => useI18n().t('common.missingPicture')

const framed = new WeakMap<Element, HTMLImageElement>()

/** Puts a frame in the place of a picture that has no usable source. */
export function frameMissingPicture(picture: HTMLImageElement): void {
  const frame = document.createElement('span')
  frame.className = 'missing-picture'
  frame.textContent = missingPictureText()
  framed.set(frame, picture)
  picture.replaceWith(frame)
}

/** The line may be back since. */
export function tryPicturesAgain(root: Element): void {
  for (const frame of root.querySelectorAll('.missing-picture')) {
    const picture = framed.get(frame)
    const source = picture?.getAttribute('src')
    if (!picture || !source) continue
    picture.crossOrigin = 'anonymous'
    // The same address again makes the browser ask again.
    picture.src = source
    frame.replaceWith(picture)
  }
}
