import { missingGlyphs } from '@teaching/typesetting'
import type { ContentContainer, FormulaNode, FormulaPaper, ObjectTree, Point, RenderBox, RenderOptions } from '../engine/index.ts'
import { FormulaDrawing } from './FormulaDrawing.ts'
import { DrawnObject } from './DrawnGroup.ts'
import { changeAttributes, svgElement } from './svg.ts'
import { toPicture } from './toPicture.ts'
import { ViewPort } from './ViewPort.ts'

/** The type size for which boxes and the cursor bar have their sizes. */
const unitFontSize = 50

/** Holds the whole formula; its origin is the formula's top left corner. */
class Content extends DrawnObject implements ContentContainer {
  private translate: Point = { x: 0, y: 0 }
  private size = { width: 0, height: 0 }
  /** Covers the formula with its padding, so that the element's own box is always the whole of it. */
  private readonly area = svgElement('rect', { fill: 'transparent' })
  private readonly drawing = svgElement('g')
  readonly formula = new FormulaDrawing()
  readonly inside: SVGGElement

  constructor(private readonly zoom: number, private readonly padding: Point) {
    super(svgElement('g', { transform: 'translate(0 0)' }))
    this.inside = svgElement('g', { transform: `scale(${zoom})` })
    this.drawing.append(this.formula.element)
    this.inside.append(this.drawing)
    this.node.append(this.area, this.inside)
  }

  draw(tree: FormulaNode): ObjectTree['mapping'] {
    const mapping = this.formula.draw(tree)
    const { y, width, height } = this.formula.getBox()
    const scale = unitFontSize / 1000
    const left = this.padding.x / this.zoom
    // The typesetter's y axis points up.
    const baseline = this.padding.y / this.zoom + (y + height) * scale
    changeAttributes(this.drawing, { transform: `translate(${left} ${baseline}) scale(${scale} ${-scale})` })
    this.size = {
      width: Math.ceil(width * scale * this.zoom + 2 * this.padding.x),
      height: Math.ceil(height * scale * this.zoom + 2 * this.padding.y),
    }
    changeAttributes(this.area, this.size)
    return mapping
  }

  override getRenderBox(): RenderBox {
    return { ...this.translate, ...this.size }
  }

  getTranslate(): Point {
    return { ...this.translate }
  }

  setTranslate(x: number, y: number): void {
    this.translate = { x, y }
    changeAttributes(this.node, { transform: `translate(${x} ${y})` })
  }
}

/** The SVG that shows the formula. */
export class Paper implements FormulaPaper {
  readonly node = svgElement('svg', { width: '100%', height: '100%' })
  readonly container: Content
  readonly zoom: number
  readonly viewPort: ViewPort

  constructor(holder: HTMLElement, { fontsize, padding }: RenderOptions) {
    this.zoom = fontsize / unitFontSize
    const [y = 0, x = y] = padding
    this.container = new Content(this.zoom, { x, y })
    this.node.append(this.container.node)
    holder.append(this.node)
    this.viewPort = new ViewPort(this.node)
  }

  get width(): number {
    return this.node.clientWidth
  }

  get height(): number {
    return this.node.clientHeight
  }

  /** Changes the drawing to another formula. `onGlyphs` runs when glyphs have arrived that it still lacks. */
  draw(tree: FormulaNode, onGlyphs: () => void): ObjectTree['mapping'] {
    const mapping = this.container.draw(tree)
    void missingGlyphs()?.then(onGlyphs)
    return mapping
  }

  /** Makes the next drawing wholly anew. */
  clear(): void {
    this.container.formula.clear()
  }

  getViewBox(): RenderBox {
    return this.viewPort.getBox()
  }

  setViewBox(x: number, y: number, width: number, height: number): void {
    this.viewPort.setBox({ x, y, width, height })
  }

  addShape(shape: SVGElement): void {
    this.container.inside.append(shape)
  }

  toPNG(callback: (dataUrl: string) => void): void {
    toPicture(this.node, callback)
  }
}
