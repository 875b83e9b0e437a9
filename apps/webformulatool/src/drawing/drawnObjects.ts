import { childrenOf, type FormulaNode, type ObjectTree } from '../engine/index.ts'
import { DrawnGroup, DrawnObject } from './DrawnGroup.ts'
import { drawPlaceholder } from './placeholder.ts'
import { changeAttributes } from './svg.ts'

/** Takes the drawn parts of one child of the formula, in the order in which they begin in its LaTeX. */
export function readObject(child: string | FormulaNode, parts: SVGGElement[]): DrawnObject {
  const node = parts.shift()!
  if (typeof child === 'string') return new DrawnObject(node)
  if (child.name === 'placeholder') return drawPlaceholder(node, child.attr!.label !== undefined)
  const operands = childrenOf(child).map((operand) => readObject(operand, parts))
  // What the typesetter hides still has its place.
  for (const operand of operands) if (!operand.node.parentNode) node.append(operand.node)
  return new DrawnGroup(node, operands)
}

/** Gives the drawing of a node and of all in it the ids and marks of the present tree. */
export function markGroup(tree: FormulaNode, group: DrawnGroup, mapping: ObjectTree['mapping']): void {
  const { label: _label, ...marks } = tree.attr!
  changeAttributes(group.node, marks)
  mapping[marks.id] = { strGroup: tree, objGroup: group }
  childrenOf(tree).forEach((child, index) => {
    if (typeof child === 'object') markGroup(child, group.operands[index] as DrawnGroup, mapping)
  })
}
