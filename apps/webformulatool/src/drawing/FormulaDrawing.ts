import { childrenOf, type FormulaNode, type ObjectTree, type RenderBox } from '../engine/index.ts'
import { DrawnGroup, type DrawnObject } from './DrawnGroup.ts'
import { markGroup, readObject } from './drawnObjects.ts'
import { sourceOf, spacingSourceOf } from './rowSources.ts'
import { changeAttributes, svgElement } from './svg.ts'
import { typesetRow } from './typesetRow.ts'

interface DrawnChild {
  source: string
  object: DrawnObject
  width: number
  /** How far it reaches, once it has been measured in the page. */
  extent?: { bottom: number; top: number }
}

/**
 * The drawing of the whole formula, in 1000 units per size of the type and with the y axis pointing up from the
 * baseline. Typesetting is slow and a key changes little, so only what is new is typeset, and the rest moves along.
 */
export class FormulaDrawing {
  readonly element = svgElement('g')
  private readonly box = svgElement('rect', { fill: 'transparent' })
  private children: DrawnChild[] = []
  /** How far a child is from the next one, by what these two and their neighbours are. */
  private readonly gaps = new Map<string, number>()

  constructor() {
    this.element.append(this.box)
  }

  /** Draws a completed tree without cursor marks. */
  draw(tree: FormulaNode): ObjectTree['mapping'] {
    const children = childrenOf(tree)
    const spacing = children.map(spacingSourceOf)
    const gapKeys = spacing.map((_source, index) => [-3, -2, -1, 0, 1, 2].map((step) => spacing[index + step] ?? '').join('\n'))
    this.children = this.drawChildren(children, spacing, gapKeys)
    this.arrange(gapKeys.map((key) => this.gaps.get(key)!))
    const mapping: ObjectTree['mapping'] = {}
    markGroup(tree, new DrawnGroup(this.element, this.children.map(({ object }) => object)), mapping)
    mapping.root = mapping[tree.attr!.id]!
    return mapping
  }

  clear(): void {
    this.children = []
    this.element.replaceChildren(this.box)
  }

  getBox(): RenderBox {
    const [x, y, width, height] = ['x', 'y', 'width', 'height'].map((name) => Number(this.box.getAttribute(name)))
    return { x: x!, y: y!, width: width!, height: height! }
  }

  private drawChildren(children: (string | FormulaNode)[], spacing: string[], gapKeys: string[]): DrawnChild[] {
    const kept = new Map<string, DrawnChild[]>()
    for (const child of this.children) kept.set(child.source, [...(kept.get(child.source) ?? []), child])
    const sources = children.map(sourceOf)
    const drawn = sources.map((source) => kept.get(source)?.shift())
    for (const unused of kept.values()) for (const { object } of unused) object.node.remove()
    const missing = [...drawn.keys()].filter((index) => !drawn[index] || !this.gaps.has(gapKeys[index]!))
    if (missing.length === 0) return drawn as DrawnChild[]

    const [first, last] = [missing[0]!, missing[missing.length - 1]!]
    // Whether a sign is one between two things or before one shows from its neighbours.
    const start = Math.max(first - 3, 0)
    const rowSources = sources.map((source, index) => (drawn[index] ? spacing[index]! : source)).slice(start, last + 3)
    const row = typesetRow(rowSources)
    for (const index of missing) {
      const { parts, x, width } = row[index - start]!
      const next = row[index - start + 1]
      this.gaps.set(gapKeys[index]!, next ? next.x - x - width : 0)
      drawn[index] ??= { source: sources[index]!, object: readObject(children[index]!, parts), width }
    }
    return drawn as DrawnChild[]
  }

  /** Puts the children side by side, and leaves alone what is in its place: each change costs layout. */
  private arrange(gaps: number[]): void {
    let x = 0
    let previous: Element = this.box
    this.children.forEach(({ object: { node }, width }, index) => {
      if (previous.nextSibling !== node) previous.after(node)
      changeAttributes(node, { transform: `translate(${Math.round(x * 10) / 10},0)` })
      previous = node
      x += width + gaps[index]!
    })
    const { bottom, top } = this.measure()
    changeAttributes(this.box, { x: 0, y: bottom, width: x, height: top - bottom })
  }

  private measure(): { bottom: number; top: number } {
    const extents = this.children.map((child) => {
      child.extent ??= extentOf(child.object.node)
      return child.extent
    })
    return { bottom: Math.min(...extents.map(({ bottom }) => bottom)), top: Math.max(...extents.map(({ top }) => top)) }
  }
}

function extentOf(node: SVGGElement): { bottom: number; top: number } {
  const { y, height } = node.getBBox()
  return { bottom: y, top: y + height }
}
