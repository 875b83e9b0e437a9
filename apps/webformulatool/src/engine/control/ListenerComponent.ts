/*
 * Builds the three handlers of mouse and keyboard for one editor. They hold no references to one
 * another and cooperate through the editor's services and the cursor record kept there.
 */
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import { InputComponent } from './InputComponent.ts'
import { LocationComponent } from './LocationComponent.ts'
import { SelectionComponent } from './SelectionComponent.ts'

export class ListenerComponent {
  readonly components: { location: LocationComponent; selection: SelectionComponent; input: InputComponent }

  constructor(editor: FormulaEditor) {
    this.components = {
      // A press places the cursor before a drag starts from there.
      location: new LocationComponent(editor),
      selection: new SelectionComponent(editor),
      input: new InputComponent(editor),
    }
  }
}
