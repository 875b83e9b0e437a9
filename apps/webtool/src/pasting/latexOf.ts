/*
 * Turns a MathML tree into LaTeX from the leaves up: children are converted first, then the name
 * of the element decides how their strings are put together. Leaves escape what LaTeX reserves and
 * pass through writeSigns; rows decide whether their brackets grow. Function names and signs
 * written as words end with a blank, which keeps the next letter apart and which takesLimits
 * expects.
 */
import { writeSigns } from './latexSigns'

const named = /^(sin|cos|tan|cot|sec|csc|arcsin|arccos|arctan|sinh|cosh|tanh|log|ln|lg|exp|lim|max|min|sup|inf|det|gcd|deg|dim|arg|ker)$/
const accents: Record<string, string> = {
  '¯': 'overline', '‾': 'overline', '―': 'overline', '–': 'overline', '^': 'hat', 'ˆ': 'hat', '~': 'tilde', '˜': 'tilde', '˙': 'dot', '¨': 'ddot',
  '→': 'overrightarrow', '⃗': 'vec', '⏞': 'overbrace', '⏟': 'underbrace', '_': 'underline', '̲': 'underline',
  '\u0302': 'hat', '\u0303': 'tilde', '\u0304': 'overline', '\u0305': 'overline', '\u0307': 'dot', '\u0308': 'ddot',
}
/** Over several letters. */
const wideAccents: Record<string, string> = { hat: 'widehat', tilde: 'widetilde', vec: 'overrightarrow' }

/**
 * x and \pi with its blank stay bare, 12 becomes {12}: without braces only the 1 would be raised
 * or lowered.
 */
const group = (latex: string) => (/^(.|\\[a-z]+ ?)$/iu.test(latex) ? latex : `{${latex}}`)
/** Limits stand over and under such signs, all else is set on top of each other. */
const takesLimits = (latex: string) => /^\\(lim|max|min|sup|inf|det|gcd|sum|prod|i*int|oint) $/.test(latex)

/** The LaTeX of a formula in MathML. */
export function latexOf(element: Element): string {
  const parts = [...element.children].filter(({ localName }) => !localName.startsWith('annotation')).map(latexOf)
  const [first = '', second = '', third = ''] = parts
  const text = element.textContent.trim()
  switch (element.localName) {
    case 'mi':
    case 'mo':
    case 'mn':
      if (named.test(text)) return `\\${text} `
      if (/^[a-z]{2,}$/i.test(text) || (/^[a-z]$/i.test(text) && element.getAttribute('mathvariant') === 'normal')) return `\\mathrm{${text}}`
      // Escaping comes before writeSigns, as the command for ° brings braces of its own. The
      // invisible operators U+2061 to U+2064, such as function application, have nothing to show.
      return writeSigns(text.replace(/[\u2061-\u2064]/g, '').replace(/[#$%&_{}]/g, '\\$&'))
    case 'mtext':
    case 'ms':
      // The untrimmed content is written, so that blanks between words and formula stay; blanks
      // alone become one LaTeX space.
      return text ? `\\text{${element.textContent.replace(/[#$%&_{}]/g, '\\$&')}}` : '\\ '
    case 'mspace':
      return '\\,'
    case 'mfrac':
      return Number.parseFloat(element.getAttribute('linethickness') ?? '1') ? `\\frac{${first}}{${second}}` : `{${first} \\atop ${second}}`
    case 'msqrt':
      return `\\sqrt{${parts.join('')}}`
    case 'mroot':
      return `\\sqrt[${second}]{${first}}`
    case 'msup':
      return `${group(first)}^${group(second)}`
    case 'msub':
      return `${group(first)}_${group(second)}`
    case 'msubsup':
      return `${group(first)}_${group(second)}^${group(third)}`
    case 'munderover':
      return takesLimits(first) ? `${first}_${group(second)}^${group(third)}` : `\\overset{${third}}{\\underset{${second}}{${first}}}`
    case 'mover':
    case 'munder': {
      const [mark, place] = element.localName === 'mover' ? ['^', 'overset'] : ['_', 'underset']
      if (takesLimits(first)) return `${first}${mark}${group(second)}`
      // The raw sign is looked up, since in the converted string an arrow has already become \to.
      const accent = accents[element.children[1]?.textContent.trim() ?? '']
      if (!accent) return `\\${place}{${second}}{${first}}`
      // A under ^ gives \hat{A}, AB gives \widehat{AB}; overrightarrow has no wide form of its own
      // and serves both.
      return `\\${(first.length > 1 && wideAccents[accent]) || accent}{${first}}`
    }
    case 'mtd':
      return parts.join('')
    case 'mtr':
      return parts.join(' & ')
    case 'mtable':
      return `\\begin{matrix}${parts.join(' \\\\ ')}\\end{matrix}`
    case 'mfenced':
      return `\\left${element.getAttribute('open') ?? '('}${parts.join(',')}\\right${element.getAttribute('close') ?? ')'}`
    case 'mrow':
      return growBrackets(element, parts)
    default:
      return parts.join('')
  }
}

const isBracket = (element: Element | null, side: RegExp) =>
  element?.localName === 'mo' && element.getAttribute('stretchy') !== 'false' && side.test(element.textContent.trim())

/** Brackets around tall parts are as high as these; some stand on one side only. */
function growBrackets(row: Element, parts: string[]): string {
  const opens = isBracket(row.firstElementChild, /^[([{|⌊⌈⟨]$/)
  // With a single part, one bar would be both the opening and the closing bracket. An empty last
  // operator also counts as closing and ends up as the dot below.
  const closes = parts.length > 1 && isBracket(row.lastElementChild, /^[)\]}|⌋⌉⟩]?$/)
  if (!opens && !closes || !row.querySelector('mfrac,mtable,msup,msub')) return parts.join('')
  const inside = parts.slice(opens ? 1 : 0, closes ? -1 : undefined).join('')
  // \left and \right must come in pairs, so a dot stands for the side without a bracket.
  return `\\left${opens ? parts[0] : '.'}${inside}\\right${(closes && parts.at(-1)) || '.'}`
}
