/*
 * Keeps the visible rectangle and the zoom together and writes the rectangle to the SVG's view
 * box. The zoom works only through the size of that rectangle.
 */
import type { RenderBox } from '../engine/index.ts'
import { changeAttributes } from './svg.ts'

/** The part of the paper that shows. One unit is one pixel until the zoom changes. */
export class ViewPort {
  private box: RenderBox
  private factor = 1

  constructor(private readonly svg: SVGSVGElement) {
    this.box = { x: 0, y: 0, width: svg.clientWidth, height: svg.clientHeight }
  }

  getBox(): RenderBox {
    return { ...this.box }
  }

  setBox(box: RenderBox): void {
    this.box = box
    changeAttributes(this.svg, { viewBox: `${box.x} ${box.y} ${box.width} ${box.height}` })
  }

  get zoom(): number {
    return this.factor
  }

  /**
   * Going from 1 to 2 turns a width of 800 into 400, so everything looks twice as large; x and y
   * stay.
   */
  set zoom(zoom: number) {
    if (zoom === this.factor) return
    const { x, y, width, height } = this.box
    const change = this.factor / zoom
    this.factor = zoom
    this.setBox({ x, y, width: width * change, height: height * change })
  }
}
