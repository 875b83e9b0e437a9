import type { FormulaObject, GroupObject, RenderBox } from '../engine/index.ts'

/** A drawn symbol, slot or structure. */
export class DrawnObject implements FormulaObject {
  constructor(readonly node: SVGGElement) {}

  getRenderBox(reference: FormulaObject = this): RenderBox {
    const { left, top, right, bottom } = this.node.getBoundingClientRect()
    const toReference = reference.node.getScreenCTM()!.inverse()
    const one = new DOMPoint(left, top).matrixTransform(toReference)
    const other = new DOMPoint(right, bottom).matrixTransform(toReference)
    return {
      x: Math.min(one.x, other.x),
      y: Math.min(one.y, other.y),
      width: Math.abs(other.x - one.x),
      height: Math.abs(other.y - one.y),
    }
  }
}

export const tint = 'rgba(42, 106, 189, 0.6)'

/** The drawing of a container, a structure or a placeholder, with a background box for the selection. */
export class DrawnGroup extends DrawnObject implements GroupObject {
  private readonly box: SVGRectElement
  private readonly width: string

  /** `shape` is what a selection fills, with `color`. */
  constructor(
    node: SVGGElement,
    readonly operands: readonly FormulaObject[],
    private readonly shape = node.firstElementChild as SVGRectElement,
    private readonly color = tint,
  ) {
    super(node)
    this.box = node.firstElementChild as SVGRectElement
    this.width = this.box.getAttribute('width')!
  }

  select(): void {
    this.shape.setAttribute('fill', this.color)
  }

  selectAll(): void {
    this.shape.setAttribute('fill', tint)
  }

  /** Also gives the box its own size back. */
  unselect(): void {
    this.shape.setAttribute('fill', 'transparent')
    this.box.setAttribute('width', this.width)
    this.box.removeAttribute('transform')
  }

  setBoxWidth(width: number): void {
    this.box.setAttribute('width', String(width))
  }

  setBoxTranslate(x: number, y: number): void {
    this.box.setAttribute('transform', `translate(${x} ${y})`)
  }
}
