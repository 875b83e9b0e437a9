import { logFailure } from '@teaching/failure-log'
import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { emptyFormula, type FormulaEditor } from '../engine/index.ts'

/** Shows the formula that the Windows host opens the page with, or an empty one, and tells that the page is ready. */
export async function showFirstFormula(editor: FormulaEditor): Promise<void> {
  editor.execCommand('render', emptyFormula)
  const formula = window.webBrowserObj && (await askForFormula())
  if (formula) {
    editor.execCommand('render', formula)
    putCursorAtEnd(editor)
  } else {
    editor.execCommand('focus')
  }
  editor.execCommand('ready')
}

async function askForFormula(): Promise<string | undefined> {
  try {
    return await inTime(window.webBrowserObj!.renderFormula!(), hostAnswerLimitMs)
  } catch (error) {
    logFailure('ask the host for its formula', error)
    return undefined
  }
}

/** Nothing is selected, and both keyboards write on from there. */
function putCursorAtEnd(editor: FormulaEditor): void {
  const { id, content } = editor.requestService('syntax.get.root.group.info')
  editor.requestService('syntax.update.record.cursor', id, content.length)
  editor.requestService('control.update.input')
  editor.requestService('control.reselect')
}
