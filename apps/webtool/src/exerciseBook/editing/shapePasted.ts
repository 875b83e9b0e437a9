import { writeUnderscores } from '../../pasting/blanks'

/** Makes pasted text a part of a question: answers are counted by underscores, and its card and phones have a font and widths of their own. */
export function shapePasted(pasted: HTMLElement): void {
  // A single cell of a sheet is words, and as an answer must be the same as what students type.
  const [only, ...others] = pasted.querySelectorAll('td,th')
  if (only && !others.length && only.textContent.trim() === pasted.textContent.trim()) pasted.replaceChildren(...only.childNodes)
  writeUnderscores(pasted)
  pasted.querySelectorAll('colgroup,col').forEach((columns) => columns.remove())
  pasted.querySelectorAll('[colwidth]').forEach((cell) => cell.removeAttribute('colwidth'))
  for (const element of pasted.querySelectorAll<HTMLElement>('[style]')) {
    const { style } = element
    style.fontFamily = style.fontSize = style.lineHeight = ''
    // Office programs write much that no browser knows.
    if (!style.length) element.removeAttribute('style')
  }
}
