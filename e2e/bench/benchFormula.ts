import type { Page } from 'playwright-core'
import { measureKeys } from './keyWork.ts'

/** 10 symbols in the structures of a school formula. */
const unit = String.raw`x^2+\frac{a-1}{\sqrt{b}}=c+`

declare global {
  interface Window {
    formulaEditor?: {
      commands: Map<string, unknown>
      execCommand(name: string, ...values: unknown[]): void
      requestService(name: string, ...values: unknown[]): any // oxlint-disable-line typescript/no-explicit-any -- each service answers in its own way
    }
  }
}

/** Typing in the middle of short and long formulas. */
export async function benchFormula(page: Page, address: string): Promise<{ name: string; ratio: number }[]> {
  await page.goto(address)
  await page.waitForFunction(() => window.formulaEditor?.commands.has('menu.clearType'))
  const rows = []
  for (const symbols of [20, 100, 300]) {
    await page.evaluate(showFormula, unit.repeat(symbols / 10))
    rows.push({ name: `formula of ${symbols} symbols`, ratio: await measureKeys(page) })
  }
  return rows
}

/** Shows a formula with the cursor in its middle. */
function showFormula(latex: string): void {
  const editor = window.formulaEditor!
  editor.execCommand('render', latex)
  const { id, content } = editor.requestService('syntax.get.root.group.info')
  editor.requestService('syntax.update.record.cursor', id, Math.floor(content.length / 2))
  editor.requestService('control.update.input')
  editor.requestService('control.reselect')
}
