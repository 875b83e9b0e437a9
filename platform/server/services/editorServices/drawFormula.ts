import { liteAdaptor } from '@mathjax/src/js/adaptors/liteAdaptor.js'
import { RegisterHTMLHandler } from '@mathjax/src/js/handlers/html.js'
import '@mathjax/src/js/input/tex/ams/AmsConfiguration.js'
import '@mathjax/src/js/input/tex/base/BaseConfiguration.js'
import { TeX } from '@mathjax/src/js/input/tex.js'
import { mathjax } from '@mathjax/src/js/mathjax.js'
import { SVG } from '@mathjax/src/js/output/svg.js'

const adaptor = liteAdaptor()
RegisterHTMLHandler(adaptor)
const drawing = new SVG({ fontCache: 'none', linebreaks: { inline: false } })
const typesetter = mathjax.document('', {
  InputJax: new TeX({ packages: ['base', 'ams'], formatError: (_tex: unknown, error: Error) => { throw error } }),
  OutputJax: drawing,
})
// A rare glyph that isn't there when a formula needs it would end the whole platform.
mathjax.asyncLoad = (name: string) => import(name)
await drawing.font.loadDynamicFiles()

/** LaTeX as a picture of its own; nothing when it can't be read. */
export function drawFormula(latex: string): string | undefined {
  try {
    // The source in its attributes may hold a "<", which no picture file may.
    return adaptor.innerHTML(typesetter.convert(latex, { display: false })).replace(/ data-latex="[^"]*"/g, '')
  } catch {
    return undefined
  }
}
