import { formulaPattern } from '../../ui/formulaPattern'

/** The blanks of a text without markup: runs of underscores, as a student sees them. Formulas have others of their own. */
export const blanksOf = (text: string) =>
  [...text.replace(formulaPattern, (formula) => ' '.repeat(formula.length)).matchAll(/_+/g)]

/** How many blanks a question's text has. */
export function countBlanks(html: string): number {
  return html.split(/<[^>]*>/).flatMap(blanksOf).length
}
