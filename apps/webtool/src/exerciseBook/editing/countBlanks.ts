import { formulaPattern } from '../../ui/formulaPattern'

/** How many blanks a question's text has: runs of underscores, as a student sees them. Formulas have others of their own. */
export function countBlanks(html: string): number {
  return html.split(/<[^>]*>/).flatMap((text) => text.replace(formulaPattern, ' ').match(/_+/g) ?? []).length
}
