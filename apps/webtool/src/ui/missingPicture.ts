import './missingPicture.css'
import { useI18n } from '../shell/locale/LocalI18n'

/** Goes with the class `missing-picture`. */
export const missingPictureText = () => useI18n().t('common.missingPicture')

/** Puts a frame in the place of a picture that has no usable source. */
export function frameMissingPicture(picture: HTMLImageElement): void {
  const frame = document.createElement('span')
  frame.className = 'missing-picture'
  frame.textContent = missingPictureText()
  picture.replaceWith(frame)
}
