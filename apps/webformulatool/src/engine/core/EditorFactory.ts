/*
 * Pairs an editor with a callback list of its own. One callback given to the editor runs the whole
 * list in order once the editor is ready.
 */
import type { CallerOptions } from './editorOptions.ts'
import { FormulaEditor } from './FormulaEditor.ts'

type ReadyCallback = (this: FormulaEditor, editor: FormulaEditor) => void

export class EditorWrapper {
  readonly editor: FormulaEditor
  private readonly callbacks: ReadyCallback[] = []

  constructor(container: HTMLElement, options?: CallerOptions) {
    this.editor = new FormulaEditor(container, options)
    this.editor.ready((editor) => {
      for (const callback of this.callbacks) callback.call(editor, editor)
    })
  }

  ready(callback: ReadyCallback): void {
    // A callback that comes after readiness runs at once, since the list has already been gone
    // through.
    if (this.editor.isReady()) callback.call(this.editor, this.editor)
    else this.callbacks.push(callback)
  }
}

export const EditorFactory = {
  create: (container: HTMLElement, options?: CallerOptions) => new EditorWrapper(container, options),
}
