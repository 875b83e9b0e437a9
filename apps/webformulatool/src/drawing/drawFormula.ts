import { typeset } from '@teaching/typesetting'
import { childrenOf, typesetSource, type FormulaNode, type FormulaObject, type ObjectTree } from '../engine/index.ts'
import { DrawnGroup, DrawnObject } from './DrawnGroup.ts'
import { drawPlaceholder, placeholderSpace } from './placeholder.ts'
import { svgElement } from './svg.ts'

export interface FormulaDrawing {
  /** In 1000 units per size of the type, with the y axis pointing up from the baseline. */
  element: SVGGElement
  mapping: ObjectTree['mapping']
}

/** Draws a completed tree without cursor marks. */
export function drawFormula(tree: FormulaNode): FormulaDrawing {
  let count = 0
  const latex = typesetSource(tree, (content, operand) => `\\part{${count++}}{${content || roomFor(operand)}}`)
  const svg = typeset(latex)
  const mapping: ObjectTree['mapping'] = {}
  new PartReader(svg, mapping).readGroup(tree)
  mapping.root = mapping[tree.attr!.id]!
  return { element: mapping.root.objGroup.node, mapping }
}

/** What a placeholder or a blank cell takes, so that the cursor can stand there. */
function roomFor(operand: string | FormulaNode): string {
  if (typeof operand === 'string') return ''
  if (operand.name === 'placeholder') return placeholderSpace(operand.attr!.label !== undefined)
  return '\\Space{0.5em}{0.75em}{0.25em}'
}

/** Finds the drawn parts again. They were numbered from the inside out, in reading order. */
class PartReader {
  private readonly parts: SVGGElement[] = []
  private next = 0

  constructor(svg: SVGSVGElement, private readonly mapping: ObjectTree['mapping']) {
    for (const part of svg.querySelectorAll<SVGGElement>('[data-part]')) {
      this.parts[Number(part.getAttribute('data-part'))] = part
      part.removeAttribute('data-part')
    }
  }

  readGroup(tree: FormulaNode): DrawnGroup {
    const operands = childrenOf(tree).map((child) => (typeof child === 'string' ? this.readSymbol() : this.readGroup(child)))
    const node = this.takePart()
    for (const operand of operands) if (!operand.node.parentNode) node.append(operand.node)
    const { label, ...marks } = tree.attr!
    for (const [name, value] of Object.entries(marks)) node.setAttribute(name, value)
    const group = tree.name === 'placeholder' ? drawPlaceholder(node, label !== undefined) : new DrawnGroup(node, operands)
    if (tree.name === 'placeholder') node.setAttribute('data-flag', 'Placeholder')
    this.mapping[marks.id] = { strGroup: tree, objGroup: group }
    return group
  }

  private readSymbol(): FormulaObject {
    return new DrawnObject(this.takePart())
  }

  private takePart(): SVGGElement {
    const part = this.parts[this.next++]
    if (part) return part
    // Nothing is drawn inside a phantom, but the cursor passes through it.
    const hidden = svgElement('g')
    hidden.append(svgElement('rect', { y: -250, width: 1, height: 1000, fill: 'transparent' }))
    return hidden
  }
}
