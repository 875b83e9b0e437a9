/*
 * Each of these hosts yields no formula, by absence, empty text, a missing method or a rejection,
 * and must lead to the same three commands. The stub has no `requestService`, so an attempt to
 * place the cursor would throw.
 */
import { expect, it, vi } from 'vitest'
import type { FormulaEditor } from '../engine/index.ts'
import { showFirstFormula } from './showFirstFormula.ts'

it.each([
  ['is no Windows host', undefined],
  ['has no formula', { renderFormula: async () => '' }],
  ['knows no formulas', {}],
  ['fails', { renderFormula: () => Promise.reject(new Error('closed')) }],
])('starts with the empty formula when the host %s', async (_case, host) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.stubGlobal('webBrowserObj', host)
  const commands: string[][] = []
  const editor = { execCommand: (...command: string[]) => commands.push(command) }
  await showFirstFormula(editor as unknown as FormulaEditor)
  expect(commands).toEqual([['render', '\\placeholder'], ['focus'], ['ready']])
})
