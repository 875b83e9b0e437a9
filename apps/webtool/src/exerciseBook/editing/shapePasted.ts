import { writeUnderscores } from '../../pasting/blanks'

/** Steps of a plan bring their numbers along. Without those above them they count anew: a question has no tool for that. */
function countAnew(pasted: HTMLElement): void {
  const missing = new Map<string, number>()
  for (const part of pasted.querySelectorAll<HTMLOListElement>('ol[data-begins]')) {
    const { list, indent, begins } = part.dataset
    const level = `${list} ${indent}`
    const above = Math.max(0, part.start - Number(begins))
    // Below another step the deeper ones begin anew.
    if (!missing.has(level) || !above) missing.set(level, above)
    part.start -= missing.get(level)!
  }
}

/** Makes pasted text a part of a question: answers are counted by underscores, and its card and phones have a font and widths of their own. */
export function shapePasted(pasted: HTMLElement): void {
  // A single cell of a sheet is words, and as an answer must be the same as what students type.
  const [only, ...others] = pasted.querySelectorAll('td,th')
  if (only && !others.length && only.textContent.trim() === pasted.textContent.trim()) pasted.replaceChildren(...only.childNodes)
  writeUnderscores(pasted)
  countAnew(pasted)
  pasted.querySelectorAll('colgroup,col').forEach((columns) => columns.remove())
  pasted.querySelectorAll('[colwidth]').forEach((cell) => cell.removeAttribute('colwidth'))
  for (const element of pasted.querySelectorAll<HTMLElement>('[style]')) {
    const { style } = element
    style.fontFamily = style.fontSize = style.lineHeight = ''
    // Office programs write much that no browser knows.
    if (!style.length) element.removeAttribute('style')
  }
}
