/*
 * Checks how readPasted turns equations in Word's markup into LaTeX between dollar signs. Small
 * helpers build the nested markup, each case is wrapped in a paragraph together with a fallback
 * picture, and both the text and the count of missing pictures are compared.
 */
import { expect, it } from 'vitest'
import { readPasted } from './readPasted'

/**
 * The look goes inside the run, before its text. The italic and span tags around it must not show
 * in the result.
 */
const run = (text: string, look = '') => `<i style='mso-bidi-font-style:normal'><span lang=EN-US style='font-family:"Cambria Math",serif'><m:r>${look}${text}</m:r></span></i>`
const upright = '<m:rPr><m:scr m:val="roman"/><m:sty m:val="p"/></m:rPr>'
/**
 * The properties that matter to a case, such as begChr, come in as own; the control part behind
 * them must leave no trace in the LaTeX.
 */
const looks = (name: string, own = '') => `<m:${name}Pr>${own}<span style='font-style:italic'><m:ctrlPr></m:ctrlPr></span></m:${name}Pr>`
const square = (text: string) => `<m:sSup>${looks('sSup')}<m:e>${run(text)}</m:e><m:sup>${run('2')}</m:sup></m:sSup>`

// Ampersands within the equations vanish from the result. The bars around the vector stay plain,
// as no fraction, table or script stands between them.
it.each([
  ['a fraction', `<m:f>${looks('f')}<m:num>${run('ab+1')}</m:num><m:den>${run('2.5')}</m:den></m:f>${run('≤3')}`, String.raw`\frac{ab+1}{2.5}\le 3`],
  ['roots', `<m:rad>${looks('rad', '<m:degHide m:val="on"/>')}<m:deg></m:deg><m:e>${square('x')}</m:e></m:rad><m:rad>${looks('rad')}<m:deg>${run('3')}</m:deg><m:e>${run('y')}</m:e></m:rad>`, String.raw`\sqrt{x^2}\sqrt[3]{y}`],
  ['equations beside a bracket', `<m:d>${looks('d', '<m:begChr m:val="{"/><m:endChr m:val=""/>')}<m:e><m:eqArr>${looks('eqArr')}<m:e>${run('x&amp;&lt;3')}</m:e><m:e>${run('y&amp;=1')}</m:e></m:eqArr></m:e></m:d>`, String.raw`\left\{\begin{matrix}x<3 \\ y=1\end{matrix}\right.`],
  ['functions and sums', `<m:func>${looks('func')}<m:fName>${run('sin', upright)}</m:fName><m:e>${run('α')}</m:e></m:func><m:nary>${looks('nary', '<m:chr m:val="∑"/>')}<m:sub>${run('i=1')}</m:sub><m:sup>${run('n')}</m:sup><m:e>${run('i')}</m:e></m:nary>`, String.raw`\sin \alpha \sum _{i=1}^ni`],
  ['a nuclide', `<m:sPre>${looks('sPre')}<m:sub>${run('6')}</m:sub><m:sup>${run('14')}</m:sup><m:e>${run('C', upright)}</m:e></m:sPre>`, String.raw`{}_6^{14}\mathrm{C}`],
  ['a vector and its length', `<m:d>${looks('d', '<m:begChr m:val="|"/><m:endChr m:val="|"/>')}<m:e><m:acc>${looks('acc', '<m:chr m:val="⃗"/>')}<m:e>${run('AB')}</m:e></m:acc></m:e></m:d>`, String.raw`|\overrightarrow{AB}|`],
])('reads %s from Word', (_name, markup, latex) => {
  const picture = '<![if !msEquation]><span><!--[if gte vml 1]><v:shape></v:shape><![endif]--><![if !vml]><img src="file:///C:/clip_image002.png"><![endif]></span><![endif]>'
  // The formula sits in a conditional comment, which an HTML parser keeps as a mere comment. With
  // no RTF to take it from, the picture would count as missing if it were still there, hence the
  // 0.
  const { pasted, missingPictures } = readPasted(`<p>求<!--[if gte msEquation 12]><m:oMath>${markup}</m:oMath><![endif]-->${picture}。</p>`, () => '')
  expect([pasted.textContent, missingPictures]).toEqual([`求$${latex}$。`, 0])
})
