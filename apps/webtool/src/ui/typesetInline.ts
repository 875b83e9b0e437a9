import { missingGlyphs, typeset } from '@teaching/typesetting'
import { copyFormulas } from './copyFormulas'

document.addEventListener('copy', copyFormulas)

/** A formula as a picture that stands in a line of text; nothing when it can't be read. */
export async function typesetInline(latex: string, isBlock: boolean): Promise<SVGSVGElement | undefined> {
  try {
    let drawing = typeset(latex, isBlock)
    const glyphs = missingGlyphs()
    if (glyphs) {
      await glyphs
      drawing = typeset(latex, isBlock)
    }
    drawing.setAttribute('aria-label', latex)
    drawing.style.display = isBlock ? 'block' : 'inline-block'
    if (isBlock) drawing.style.margin = '8px auto'
    return drawing
  } catch {
    return undefined
  }
}
