/*
 * Ties the editor's input handling to the component tree by building one listener component for
 * the given editor.
 */
import { Component } from '../core/Component.ts'
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import { ListenerComponent } from './ListenerComponent.ts'

/** The editor's keyboard and mouse. */
export class ControllerComponent extends Component {
  readonly components: { listener: ListenerComponent }

  constructor(editor: FormulaEditor) {
    super()
    this.components = { listener: new ListenerComponent(editor) }
  }
}
