const tokens = /^(mi|mo|mn|ms|mtext)$/
const rows = /^(math|mrow|texatom|mstyle|mpadded|mphantom|mspace|mfrac|msqrt|mroot|msup|msub|msubsup|munder|mover|munderover|mtable|mtr|mtd)$/
/** Tall brackets are drawn in pieces. */
const pieces: [RegExp, string][] = [[/[⎧⎨⎩]/, '{'], [/[⎫⎬⎭]/, '}'], [/[⎛⎜⎝]/, '('], [/[⎞⎟⎠]/, ')'], [/[⎡⎢⎣]/, '['], [/[⎤⎥⎦]/, ']']]

const nameOf = (element: Element) => (element.getAttribute('data-mml-node') ?? element.localName.replace(/^mjx-/, '')).toLowerCase()

/** Drawn letters have no text, but the numbers of their characters. */
function textOf(token: Element): string {
  const letters = [...token.querySelectorAll('[data-c],[class*=mjx-c],mjx-utext,text')].map((letter) => {
    const code = letter.getAttribute('data-c') ?? /mjx-c([\dA-F]+)/.exec(letter.getAttribute('class') ?? '')?.[1]
    return code ? String.fromCodePoint(Number.parseInt(code, 16)) : letter.textContent
  }).join('').normalize('NFKC')
  return pieces.find(([drawn]) => drawn.test(letters))?.[1] ?? letters
}

/** The MathML behind a formula that MathJax has drawn: what it keeps for screen readers isn't copied with it. */
export function readDrawing(element: Element): Element {
  const read = element.ownerDocument.createElement(nameOf(element))
  if (tokens.test(read.localName)) read.textContent = textOf(element)
  else read.append(...order(read.localName, partsOf(element).map(readDrawing), element.localName.startsWith('mjx-')))
  return read
}

/** Around the parts there are elements that only place them. */
function partsOf(element: Element): Element[] {
  return [...element.children].flatMap((child) => {
    if (child.localName === 'mjx-surd') return []
    const name = nameOf(child)
    return tokens.test(name) || rows.test(name) ? [child] : partsOf(child)
  })
}

function group(parts: Element[]): Element {
  const row = parts[0]!.ownerDocument.createElement('mrow')
  row.append(...parts)
  return row
}

/** The parts as MathML has them: they are drawn from top to bottom, and roots have their sign among them. */
function order(name: string, parts: Element[], isText: boolean): Element[] {
  const [first, second, third] = parts
  if (name === 'msubsup' && third) return [first!, third, second!]
  if (name === 'mroot') return isText ? [group(parts.slice(1)), first!] : [group(parts.slice(0, -2)), parts.at(-2)!]
  if (name === 'msqrt' && !isText) return parts.slice(0, -1)
  if (name === 'mover' && isText) return [second!, first!]
  // The sign and what stands under it come together.
  if (name === 'munderover' && isText && second) return [...second.children, first!]
  return parts
}
