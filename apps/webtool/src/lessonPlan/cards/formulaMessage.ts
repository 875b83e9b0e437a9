/** What the formula page sends when a teacher confirms a formula; cards keep it as it is. */
export interface FormulaMessage {
  type: string
  headers: { reqId: string }
  data: { body: { formulaSrc: string; formula: string } }
}

// Plans come from other people too: a message may lack anything.
export const formulaPicture = (message: FormulaMessage | undefined) => message?.data?.body?.formulaSrc
export const formulaSource = (message: FormulaMessage | undefined) => message?.data?.body?.formula

/** Lets the formula page open what has only its source so far. */
export function messageOf(formula: string): FormulaMessage {
  return { type: 'common.readFormula', headers: { reqId: '' }, data: { body: { formulaSrc: '', formula } } }
}
