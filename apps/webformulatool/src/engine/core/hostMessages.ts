import { emptyFormula } from '../tree/formulaTree.ts'
import type { FormulaEditor } from './FormulaEditor.ts'
import type { HostWebService } from './HostWebService.ts'

/**
 * Runs what the page's host or frame asks for, and registers the command "ready", which the page's start runs once
 * its first formula is drawn. A frame posts its formula without waiting for that.
 */
export function answerHostMessages(editor: FormulaEditor, webService: HostWebService): void {
  webService.on('common.readFormula', (data) => editor.onFormula(() => readFormula(editor, data)))
  webService.on('common.clearFormula', () => editor.onFormula(() => clearFormula(editor)))

  editor.registerCommand('ready', editor, () => {
    webService.send({ type: 'common.ready' })
    editor.takeEarly()
  })
}

function readFormula(editor: FormulaEditor, data: Record<string, unknown>): void {
  const formula = (data.body as { formula?: unknown } | undefined)?.formula
  if (typeof formula === 'string' && formula !== '') editor.execCommand('render', formula)
  editor.execCommand('focus', true)
}

function clearFormula(editor: FormulaEditor): void {
  editor.execCommand('render', emptyFormula)
  // The record of the old formula names a group that is gone.
  editor.requestService('syntax.update.record.cursor', editor.requestService('syntax.get.root.group.info').id, 0, 1)
  editor.requestService('control.update.input')
  editor.requestService('control.reselect')
  // On the Windows host the keyboard may not be built yet; it then starts with its first category anyway.
  if (editor.commands.has('menu.clearType')) editor.execCommand('menu.clearType')
}
