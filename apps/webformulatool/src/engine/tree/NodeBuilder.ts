import type { FormulaNode, NodeName, Operand } from './formulaTree.ts'

/** Puts a structure together: its slots, and the LaTeX around them for the source and for the typesetter. */
export class NodeBuilder {
  readonly operands: Operand[] = []
  private readonly source = ['']
  private readonly drawn = ['']

  text(source: string, drawn = source): this {
    this.source[this.source.length - 1] += source
    this.drawn[this.drawn.length - 1] += drawn
    return this
  }

  slot(slot: Operand): this {
    this.operands.push(slot)
    this.source.push('')
    this.drawn.push('')
    return this
  }

  braced(slot: Operand, sign = ''): this {
    return this.text(`${sign}{`).slot(slot).text('}')
  }

  build(name: NodeName, fixedOperands: string[] = []): FormulaNode {
    return { name, operand: [...fixedOperands, ...this.operands], source: this.source, drawn: this.drawn }
  }
}
