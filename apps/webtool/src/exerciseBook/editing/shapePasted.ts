import { writeUnderscores } from '../../pasting/blanks'

/** Makes pasted text a part of a question: answers are counted by underscores, and its card and phones have a font and widths of their own. */
export function shapePasted(pasted: HTMLElement): void {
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
