/*
 * Checks the LaTeX written for small formulas, from markup through the HTML parser to the finished
 * string.
 */
import { expect, it } from 'vitest'
import { latexOf } from './latexOf'

/**
 * The math wrapper lets the parser make MathML elements of the markup. Trimming drops the blank
 * that a last command may end with.
 */
const read = (html: string) => latexOf(new DOMParser().parseFromString(`<math>${html}</math>`, 'text/html').querySelector('math')!).trim()

// Two rows differ in their brackets: the brace grows around a table, while stretchy set to false
// keeps the parentheses small although a power stands inside.
it.each([
  ['<mfrac><mrow><mo>−</mo><mi>b</mi><mo>±</mo><msqrt><mi>c</mi></msqrt></mrow><mrow><mn>2</mn><mi>a</mi></mrow></mfrac>', String.raw`\frac{-b\pm \sqrt{c}}{2a}`],
  ['<msub><mrow><mi>log</mi><mo>⁡</mo></mrow><mn>2</mn></msub><mn>8</mn>', String.raw`\log _28`],
  ['<munderover><mo>∑</mo><mrow><mi>i</mi><mo>=</mo><mn>1</mn></mrow><mi>n</mi></munderover><msubsup><mi>x</mi><mi>i</mi><mn>12</mn></msubsup>', String.raw`\sum _{i=1}^nx_i^{12}`],
  ['<mover accent="true"><mrow><mi>A</mi><mi>B</mi></mrow><mo>→</mo></mover><mo>⊥</mo><mover><mi>C</mi><mo>⌢</mo></mover>', String.raw`\overrightarrow{AB}\perp \overset{⌢}{C}`],
  ['<mrow><mo>{</mo><mtable><mtr><mtd><mi>x</mi></mtd><mtd><mi>y</mi></mtd></mtr><mtr><mtd><mn>1</mn></mtd><mtd><mn>2</mn></mtd></mtr></mtable></mrow>', String.raw`\left\{\begin{matrix}x & y \\ 1 & 2\end{matrix}\right.`],
  ['<mrow><mo stretchy="false">(</mo><msup><mi>x</mi><mn>2</mn></msup><mo stretchy="false">)</mo></mrow><mtext>增加 20%</mtext>', String.raw`(x^2)\text{增加 20\%}`],
])('writes %s as LaTeX', (mathml, latex) => {
  expect(read(mathml)).toBe(latex)
})
