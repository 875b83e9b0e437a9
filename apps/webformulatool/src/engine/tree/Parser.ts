import { Component } from '../core/Component.ts'
import type { FormulaEditor } from '../core/FormulaEditor.ts'
import { completeTree } from './completeTree.ts'
import type { FormulaNode } from './formulaTree.ts'
import { parseLatex } from './LatexParser.ts'
import { serializeLatex } from './serializeLatex.ts'

let parserCount = 0

/** Reads and writes formulas for the editor, and numbers their groups. */
export class Parser extends Component {
  private readonly pid = `_formula_editor_${++parserCount}`
  /** The last number given. */
  private groupRecord = 0

  constructor(editor: FormulaEditor) {
    super()
    editor.registerService('parser.parse', this, { parse: this.parse })
    editor.registerService('parser.latex.serialization', this, { serialization: this.serialization })
  }

  /** With `isResetId` the text is a whole formula: its groups are numbered from 1, so equal texts get equal ids. */
  parse(text: string, isResetId = false): { tree: FormulaNode } {
    if (isResetId) this.resetGroupId()
    const tree = parseLatex(text)
    completeTree(tree, isResetId, () => this.getGroupId())
    return { tree }
  }

  serialization(tree: FormulaNode): string {
    return serializeLatex(tree)
  }

  resetGroupId(): void {
    this.groupRecord = 0
  }

  getGroupId(): string {
    this.groupRecord++
    return `${this.pid}_${this.groupRecord}`
  }
}
