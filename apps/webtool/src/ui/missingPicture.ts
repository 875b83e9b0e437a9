import './missingPicture.css'
import { isZhCN } from '../shell/utils/isZhCN'

/** Goes with the class `missing-picture`. */
export const missingPictureText = isZhCN() ? '图片无法显示' : 'The picture cannot be shown'

/** Puts a frame in the place of a picture that has no usable source. */
export function frameMissingPicture(picture: HTMLImageElement): void {
  const frame = document.createElement('span')
  frame.className = 'missing-picture'
  frame.textContent = missingPictureText
  picture.replaceWith(frame)
}
