import { latexOf } from './latexOf'
import { readDrawing } from './readDrawing'

/** Around a formula there is its drawing, and often its text for screen readers. */
const formulas = '.katex-display,.katex,mjx-container,.MathJax_Display,.MathJax,.MathJax_SVG,.MathJax_CHTML,.mwe-math-element,[data-tex],math'

/** Web pages hold each formula several times. Leaves its LaTeX alone, between dollar signs. */
export function readFormulas(root: HTMLElement): void {
  for (const formula of root.querySelectorAll<HTMLElement>(formulas)) {
    const latex = root.contains(formula) && sourceOf(formula).replace(/\s+/g, ' ').trim()
    if (!latex) continue
    const isBlock = formula.matches('.katex-display,.MathJax_Display,[display=true],[display=block]')
    const sign = isBlock ? '$$' : '$'
    const text = root.ownerDocument.createElement('span')
    text.dataset.latex = latex
    text.textContent = `${sign}${latex}${sign}`
    formula.replaceWith(text)
  }
}

function sourceOf(formula: HTMLElement): string {
  const math = formula.localName === 'math' ? formula : formula.querySelector('math')
  const drawing = formula.querySelector('mjx-math,[data-mml-node=math]')
  const [given] = ['data-latex', 'data-tex', 'alttext'].flatMap((name) => [formula, ...formula.querySelectorAll(`[${name}]`)].flatMap((element) => element.getAttribute(name) ?? []))
  // Newer browsers leave the source behind when they copy a formula.
  return formula.querySelector('annotation[encoding*=tex]')?.textContent ?? given ?? (math ? latexOf(math) : drawing ? latexOf(readDrawing(drawing)) : '')
}
