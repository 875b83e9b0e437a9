/** What the formula page sends when a teacher confirms a formula; cards keep it as it is. */
export interface FormulaMessage {
  type: string
  headers: { reqId: string }
  data: { body: { formulaSrc: string; formula: string } }
}

export const formulaPicture = (message: FormulaMessage | undefined) => message?.data?.body?.formulaSrc
