/** Which numbers have forms of their own in texts of so many forms. All others take the last one. */
const kindsByForms: Record<number, Intl.LDMLPluralRule[]> = { 3: ['one', 'few'], 4: ['one', 'two', 'few'] }

/** English knows two forms. Russian writes "1 день | 2 дня | 5 дней", and Arabic has a word for two days as well. */
export function pluralForm(locale: string, count: number, forms: number): number {
  const kinds = kindsByForms[forms]
  // The catalogue gives -1 for a text that is asked for without a number.
  if (!kinds) return Math.min(Math.abs(count) === 1 ? 0 : 1, forms - 1)
  const place = kinds.indexOf(new Intl.PluralRules(locale).select(count))
  return place < 0 ? forms - 1 : place
}
