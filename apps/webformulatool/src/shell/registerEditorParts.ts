import { RenderComponent } from '../drawing/RenderComponent.ts'
import { Printer } from '../drawing/Printer.ts'
import { ControllerComponent, FormulaEditor, Parser, PositionComponenet, SyntaxComponent } from '../engine/index.ts'
import { createWebService } from '../messaging/index.ts'
import { UIComponent } from '../ui/UIComponent.ts'
import { showFailure } from './showFailure.ts'

/** What every editor is made of, in building order: a part may use those before it. */
export function registerEditorParts(): void {
  FormulaEditor.registerSurroundings({
    // The typesetter with its glyphs is most of the page, and loads while the rest starts.
    loadResources: async () => (await import('../drawing/Paper.ts')).Paper,
    createWebService,
    reportFailure: showFailure,
  })
  FormulaEditor.registerComponents('ui', UIComponent)
  FormulaEditor.registerComponents('parser', Parser)
  FormulaEditor.registerComponents('render', RenderComponent)
  FormulaEditor.registerComponents('position', PositionComponenet)
  FormulaEditor.registerComponents('syntax', SyntaxComponent)
  FormulaEditor.registerComponents('control', ControllerComponent)
  FormulaEditor.registerComponents('print', Printer)
}
