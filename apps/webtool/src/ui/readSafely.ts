import DOMPurify from 'dompurify'
import { frameMissingPicture } from './missingPicture'
import { outsideLink } from './outsideLink'

const purifier = DOMPurify(window)
// Set once: reading these takes longer than cleaning a short text.
purifier.setConfig({
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['dialog', 'form', 'input', 'button', 'textarea', 'select', 'style', 'video', 'audio', 'iframe'],
  FORBID_ATTR: ['id', 'name', 'class', 'background'],
  RETURN_DOM_FRAGMENT: true,
})
/** None of these takes an address. */
const harmlessStyle = /^(color|background-color|font-(family|size|style|weight)|text-(align|decoration|emphasis|indent)|vertical-align|(min-|max-)?(width|height)|border(?!-image))/

/** HTML of a service without all that could run, reach beyond its own place, or ask anybody for anything but its pictures. */
export function readSafely(html: string): DocumentFragment {
  const content = purifier.sanitize(html, { RETURN_DOM_FRAGMENT: true }) ?? document.createDocumentFragment()
  content.querySelectorAll<HTMLElement>('[style]').forEach(keepHarmlessStyle)
  for (const link of content.querySelectorAll('a,area')) Object.assign(link, outsideLink)
  content.querySelectorAll('img').forEach(watchPicture)
  return content
}

function keepHarmlessStyle({ style }: HTMLElement): void {
  for (const property of Array.from(style)) if (!harmlessStyle.test(property)) style.removeProperty(property)
}

function watchPicture(picture: HTMLImageElement): void {
  // One that may be read back becomes part of pictures made of the text. Others can still be looked at.
  picture.crossOrigin = 'anonymous'
  picture.onerror = () => {
    if (picture.crossOrigin) picture.crossOrigin = null
    else frameMissingPicture(picture)
  }
  if (!picture.hasAttribute('src')) frameMissingPicture(picture)
}
