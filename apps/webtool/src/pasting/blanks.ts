import { textsOf } from './textsOf'

const block = 'p,li,td,th,div,h1,h2,h3,h4,h5,h6,pre,ul,ol,table,blockquote,section'

function keepsBlanks(element: Element | null): boolean {
  const owner = element?.closest('pre,[style*="white-space"]')
  if (!owner) return false
  const value = /white-space(?:-collapse)?:\s*([\w-]+)/.exec(owner.getAttribute('style') ?? '')?.[1]
  return value ? /^(pre|pre-wrap|preserve|break-spaces)$/.test(value) : owner.matches('pre') || keepsBlanks(owner.parentElement)
}

/** Code keeps its lines and the blanks before them: outside the element that holds them together they would be lost. */
export function keepBlanks(root: HTMLElement): void {
  for (const code of root.querySelectorAll('pre')) {
    const last = textsOf(code).at(-1)
    if (last) last.data = last.data.replace(/\s+$/, '')
    // As lines of a text they are no pieces of code within one.
    for (const piece of code.querySelectorAll('code')) piece.replaceWith(...piece.childNodes)
  }
  for (const text of textsOf(root)) {
    const isBetweenBlocks = !text.data.trim() && [text.previousElementSibling, text.nextElementSibling].some((beside) => beside?.matches(block))
    if (isBetweenBlocks || !/[\n\t]| {2}/.test(text.data) || !keepsBlanks(text.parentElement)) continue
    const lines = text.data.split(/\r?\n/).map((line, index) =>
      line.replace(/\t/g, '    ').replace(index ? /^ +| {2,}/g : / {2,}/g, (blanks) => '\u00a0'.repeat(blanks.length)))
    text.replaceWith(...lines.flatMap((line, index) => [...(index ? [root.ownerDocument.createElement('br')] : []), ...(line ? [line] : [])]))
  }
}

/** Blanks to fill in are often underlined spaces. Where answers are counted by them they become underscores. */
export function writeUnderscores(root: HTMLElement): void {
  const underline = 'u,ins,[style*="underline"]'
  let run: Text[] = []
  function end(): void {
    if (/^\s{2,}$/.test(run.map(({ data }) => data).join(''))) {
      for (const text of run) {
        text.data = text.data.replace(/\u3000/g, '__').replace(/\s/g, '_')
        const owner = text.parentElement!.closest<HTMLElement>(underline)!
        if (/^_*$/.test(owner.textContent)) owner.replaceWith(...owner.childNodes)
      }
    }
    run = []
  }
  let place: Element | null = null
  for (const text of textsOf(root)) {
    const own = text.parentElement!.closest(block)
    const isUnderlined = text.parentElement!.closest(underline)
    if (own !== place || !isUnderlined) end()
    place = own
    if (isUnderlined) run.push(text)
  }
  end()
}
