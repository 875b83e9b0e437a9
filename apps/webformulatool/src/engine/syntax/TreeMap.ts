import { childrenOf, type FormulaNode } from '../tree/formulaTree.ts'
import { isNode } from '../tree/nodes.ts'

export interface TreePlace {
  parent: FormulaNode
  /** Which of the parent's children it is. */
  index: number
}

/** Tells where each node of a tree stands. */
export class TreeMap {
  private readonly places = new Map<FormulaNode, TreePlace>()

  constructor(root: FormulaNode) {
    this.add(root)
  }

  /** Undefined for the root. */
  placeOf(node: FormulaNode): TreePlace | undefined {
    return this.places.get(node)
  }

  private add(parent: FormulaNode): void {
    childrenOf(parent).forEach((child, index) => {
      if (!isNode(child)) return
      this.places.set(child, { parent, index })
      this.add(child)
    })
  }
}
