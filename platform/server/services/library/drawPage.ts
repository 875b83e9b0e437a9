/*
 * Turns the HTML of one page into a self-contained SVG string. Formulas and pictures are put into
 * the HTML first, then the style is worked out from the page size and the subject's colours, and
 * both go into a foreignObject that the browser lays out.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const pictures = join(import.meta.dirname, '../../pictures')

/** Wide for slides, high for books. */
export interface PageSize {
  width: number
  height: number
  fontSize: number
}

/** Light and dark end of a subject's colour. */
const colours: Record<string, [light: string, dark: string]> = {
  语文: ['#ff9a76', '#d9482f'],
  数学: ['#4da6ff', '#1261c9'],
  英语: ['#b78bf5', '#7440c4'],
  科学: ['#6fd08c', '#1f8a50'],
  物理: ['#8b8ffa', '#454bd0'],
  化学: ['#3fd0be', '#0b8577'],
}

/**
 * A page as one picture file: what a browser lays out stands inside the drawing, and so do its formulas and
 * pictures, as no picture may load others.
 */
export async function drawPage({ width, height, fontSize }: PageSize, course: string, html: string): Promise<string> {
  const { drawFormula } = await import('../editorServices/drawFormula.ts')
  // The course has to be a key of colours: there is no default, and taking apart a missing entry
  // throws.
  const [light, dark] = colours[course]!
  // SVG is read as XML, so the last two steps close each br and replace nbsp, a name that XML
  // doesn't know. Formulas go first, while the text holds no inlined drawings whose own dollar
  // signs could match. The formula source has its escaped angle brackets turned back before it is
  // drawn, and a formula that can't be drawn stays as it was written.
  const content = html
    .replace(/\$\$?([^$]+)\$?\$/g, (source, latex: string) => drawFormula(latex.replaceAll('&lt;', '<').replaceAll('&gt;', '>')) ?? source)
    .replace(/<img [^>]*?src="\/services\/pictures\/([^"]+)"[^>]*>/g, (_tag, path: string) =>
      readFileSync(join(pictures, path), 'utf8').replace('<svg', '<svg class="picture"'))
    .replaceAll('<br>', '<br/>')
    .replaceAll('&nbsp;', '&#160;')
  // Lengths grow with the font size and picture heights with the page: a slide of 540 with font
  // size 30 gets 51px of padding and pictures up to 216px high.
  const style = `
    .page { box-sizing: border-box; height: 100%; padding: ${fontSize * 1.7}px; border-top: ${fontSize * 0.5}px solid ${dark}; background: #fff;
      color: #1f2d3d; font: ${fontSize}px/1.55 system-ui, 'Noto Sans CJK SC', sans-serif }
    .page p { margin: 0 0 .35em }
    .page h1 { margin: 0 0 .6em; color: ${dark}; font-size: 1.3em; line-height: 1.3 }
    .page small { color: #667085; font-size: .7em }
    .page table { border-collapse: collapse }
    .page td { padding: .1em .6em; border: 1px solid #5b6573 }
    .page .options { display: grid; margin-bottom: .9em; grid-template-columns: 1fr 1fr; gap: .3em 1.2em }
    .page .options div { display: flex; align-items: center; gap: .5em }
    .page .cover { position: absolute; inset: 0; display: flex; flex-direction: column; justify-content: center; padding: ${fontSize * 2.4}px;
      background: radial-gradient(circle at 92% 4%, #fff3 0 22%, #fff0 22.3%), radial-gradient(circle at 2% 98%, #fff2 0 18%, #fff0 18.3%), linear-gradient(135deg, ${light}, ${dark}); color: #fff }
    .page .cover h1 { color: #fff; font-size: 2.1em }
    .picture { display: block; max-width: 100%; max-height: ${height * 0.4}px; margin: .3em 0 }
    .cover .picture { width: auto; height: ${height * 0.34}px; margin: 0 0 ${fontSize}px; border-radius: ${fontSize * 0.6}px }`
  // The inner div needs the XHTML namespace, or the browser would take its tags for unknown SVG
  // elements and lay nothing out.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><style>${style}</style>`
    + `<foreignObject width="${width}" height="${height}"><div xmlns="http://www.w3.org/1999/xhtml" class="page">${content}</div></foreignObject></svg>`
}
