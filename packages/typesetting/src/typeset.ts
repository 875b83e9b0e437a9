import type { MmlNode } from '@mathjax/src/js/core/MmlTree/MmlNode.js'
import { HTMLDocument } from '@mathjax/src/js/handlers/html/HTMLDocument.js'
import '@mathjax/src/js/input/tex/ams/AmsConfiguration.js'
import '@mathjax/src/js/input/tex/base/BaseConfiguration.js'
import '@mathjax/src/js/input/tex/noundefined/NoUndefinedConfiguration.js'
import { TeX } from '@mathjax/src/js/input/tex.js'
import { SVG } from '@mathjax/src/js/output/svg.js'
import './furtherNames.ts'
import { GlyphFont } from './GlyphFont.ts'
import './longEqualCommand.ts'
import './partCommand.ts'
import { pathAdaptor } from './pathAdaptor.ts'

// Formulas come from anywhere, so the packages for links, styles, classes, macros and loading are left out …
const input = new TeX({
  packages: ['base', 'ams', 'part', 'longEqual', 'furtherNames', 'noundefined'],
  // An unknown command shows by its name, and the rest of the formula as it should.
  noundefined: { color: '' },
})

// … and what the basic commands could still do in their way is taken off. Nobody needs the source in each element.
const unwantedAttributes = ['href', 'style', 'class', 'id', 'data-latex']
input.postFilters.add((filtered: unknown) => {
  const { root } = (filtered as { data: { root: MmlNode } }).data
  root.walkTree(({ attributes }) => {
    for (const name of unwantedAttributes) attributes?.unset(name)
  })
})

const output = new SVG({ fontCache: 'none', fontData: GlyphFont, linebreaks: { inline: false } })

const typesetter = new HTMLDocument(document, pathAdaptor(), { InputJax: input, OutputJax: output })

/** Draws LaTeX at once, in 1000 units per em. The element's own size and baseline fit it into a line of text. */
export function typeset(latex: string, display = false): SVGSVGElement {
  const em = 50
  const metrics = { em, ex: em * output.font.params.x_height, containerWidth: 1e6 }
  const container = typesetter.convert(latex, { display, ...metrics }) as HTMLElement
  return container.firstElementChild as SVGSVGElement
}
