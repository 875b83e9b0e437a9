import { DrawnGroup } from './DrawnGroup.ts'
import { svgElement } from './svg.ts'

/** The room of a placeholder in LaTeX: a box of 35 × 50, or a bar of 1 × 50, with 10 around it, at type size 50. */
export function placeholderSpace(isCursor: boolean): string {
  return `\\Space{${isCursor ? 0.42 : 1.1}em}{0.95em}{0.45em}`
}

/** An empty slot is a dashed box. In the empty formula it is a cursor bar, which shows only while it is selected. */
export function drawPlaceholder(node: SVGGElement, isCursor: boolean): DrawnGroup {
  // In the units of the typesetter, which are 1000 to the size of the type.
  const shape = svgElement('rect', { x: 200, y: -250, width: isCursor ? 20 : 700, height: 1000, fill: 'transparent' })
  if (isCursor) {
    shape.setAttribute('class', 'formula-editor-cursor')
  } else {
    shape.setAttribute('stroke', 'black')
    shape.setAttribute('stroke-width', '40')
    shape.setAttribute('stroke-dasharray', '100, 100')
  }
  node.setAttribute('data-flag', 'Placeholder')
  node.append(shape)
  return new DrawnGroup(node, [], shape, isCursor ? '#000' : undefined)
}
