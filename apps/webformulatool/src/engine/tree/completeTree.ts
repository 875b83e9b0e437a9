/*
 * Walks a tree from the root down and gives each node a fresh `attr`, then marks the root of a
 * whole formula, which has to come last because it writes into those same objects.
 */
import { sysconf } from '../core/sysconf.ts'
import { childrenOf, cursorCharacter, GROUP_TYPE, VGROUP_LIST, type FormulaNode } from './formulaTree.ts'
import { isNode } from './nodes.ts'

/** Gives every node its id and the marks by which its drawing is known. Numbers go from the outside in. */
export function completeTree(root: FormulaNode, isWholeFormula: boolean, takeId: () => string): void {
  completeNode(root, takeId)
  if (!isWholeFormula) return
  root.attr!['data-root'] = 'true'
  // Cursor marks don't count here, so a placeholder between two marks still gets the label.
  const content = root.operand.filter((operand) => operand !== cursorCharacter)
  const [only] = content
  if (content.length === 1 && isNode(only) && only.name === 'placeholder') {
    only.attr!.label = sysconf.rootPlaceholder.content
  }
}

function completeNode(node: FormulaNode, takeId: () => string): void {
  node.attr = { id: takeId() }
  // A function that stands alone has only its name, thus no node among its children, and gets no
  // type.
  const children = childrenOf(node)
  if (node.name === 'combination') node.attr['data-type'] = GROUP_TYPE.GROUP
  else if (VGROUP_LIST.includes(node.name) && children.some(isNode)) node.attr['data-type'] = GROUP_TYPE.VIRTUAL
  if (node.name === 'brackets') node.attr['data-brackets'] = node.operand.slice(0, 2).join('')
  for (const child of children) if (isNode(child)) completeNode(child, takeId)
}
