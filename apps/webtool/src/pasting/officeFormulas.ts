/**
 * Word writes a formula as a remark, in markup of its own, and behind it a picture for programs that don't know this.
 * Makes MathML of the remark, and takes the picture out.
 */
export function readOfficeFormulas(page: Document): void {
  const remarks = page.createTreeWalker(page.body, NodeFilter.SHOW_COMMENT)
  const found: Comment[] = []
  while (remarks.nextNode()) found.push(remarks.currentNode as Comment)
  for (const remark of found) {
    const [, markup] = /^\[if gte msEquation[^\]]*\]>(.*)<!\[endif\]$/s.exec(remark.data) ?? []
    if (!markup) continue
    if (isRemark(remark.nextSibling, '[if !msEquation]')) while (!isRemark(remark.nextSibling, '[endif]')) remark.nextSibling!.remove()
    const formulas = new DOMParser().parseFromString(markup, 'text/html').getElementsByTagName('m:omath')
    const isBlock = markup.includes('<m:oMathPara')
    remark.replaceWith(page.createRange().createContextualFragment([...formulas].map((formula) => `<math${isBlock ? ' display="block"' : ''}>${inside(formula)}</math>`).join('')))
  }
}

const isRemark = (node: Node | null, text: string): boolean => !node || (node.nodeType === Node.COMMENT_NODE && (node as Comment).data === text)

const nameOf = (element: Element): string => element.tagName.toLowerCase()

/** Its parts, out of the elements that only give them a font. Those that end in "Pr" tell how it looks. */
const partsOf = (element: Element): Element[] => [...element.children].flatMap((child) => {
  if (!nameOf(child).startsWith('m:')) return partsOf(child)
  return nameOf(child).endsWith('pr') ? [] : [child]
})

const inside = (element: Element): string => partsOf(element).map(write).join('')
const sign = (text: string): string => `<mo>${text.replace(/&/g, '&amp;').replace(/</g, '&lt;')}</mo>`

/** What both kinds of markup put together from the same parts, in the same order. */
const alike: Record<string, string> = { f: 'mfrac', ssup: 'msup', ssub: 'msub', ssubsup: 'msubsup', limlow: 'munder', limupp: 'mover', m: 'mtable' }

function write(element: Element): string {
  const name = nameOf(element).slice(2)
  const parts = partsOf(element).map((part) => `<mrow>${inside(part)}</mrow>`)
  const [first = '', second = '', third = ''] = parts
  const look = (wanted: string): string | undefined =>
    [...element.children].find((child) => nameOf(child) === `m:${name}pr`)?.getElementsByTagName(`m:${wanted}`)[0]?.getAttribute('m:val') ?? undefined
  const mark = (place: 'mover' | 'munder', usual: string): string => `<${place}>${first}${sign(look('chr') ?? usual)}</${place}>`
  const isAbove = look('pos') === 'top'
  switch (name) {
    case 'r':
      return writeRun(element)
    case 'mr':
      return `<mtr>${parts.map((part) => `<mtd>${part}</mtd>`).join('')}</mtr>`
    case 'eqarr':
      return `<mtable>${parts.map((part) => `<mtr><mtd>${part}</mtd></mtr>`).join('')}</mtable>`
    case 'rad':
      return first === '<mrow></mrow>' ? `<msqrt>${second}</msqrt>` : `<mroot>${second}${first}</mroot>`
    case 'nary':
      return `<msubsup>${sign(look('chr') ?? '∫')}${first}${second}</msubsup>${third}`
    case 'spre':
      return `<msubsup><mrow></mrow>${first}${second}</msubsup>${third}`
    case 'd':
      return `<mrow>${sign(look('begchr') ?? '(')}${parts.join(sign(look('sepchr') ?? '|'))}${sign(look('endchr') ?? ')')}</mrow>`
    case 'acc':
      return mark('mover', '^')
    case 'bar':
      return isAbove ? mark('mover', '¯') : mark('munder', '_')
    case 'groupchr':
      return mark(isAbove ? 'mover' : 'munder', '⏟')
    default:
      return alike[name] ? `<${alike[name]}>${name === 'm' ? inside(element) : parts.join('')}</${alike[name]}>` : inside(element)
  }
}

/** A run holds several letters, each of which stands for itself unless they are upright like those of "sin". */
function writeRun(run: Element): string {
  const isUpright = run.getElementsByTagName('m:sty')[0]?.getAttribute('m:val') === 'p' || run.getElementsByTagName('m:nor').length > 0
  // Equations below each other are aligned at "&".
  const pieces = run.textContent.match(/[\u3000-\u9fff]+|[a-z]+|[\d.]+|[^\s&]/gi) ?? []
  return pieces.map((piece) => {
    if (/^[\u3000-\u9fff]/.test(piece)) return `<mtext>${piece}</mtext>`
    if (!/^[a-z]/i.test(piece)) return sign(piece)
    return isUpright ? `<mi mathvariant="normal">${piece}</mi>` : [...piece].map((letter) => `<mi>${letter}</mi>`).join('')
  }).join('')
}
