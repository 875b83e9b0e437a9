import type { FormulaPaper, Point, RenderBox } from '../engine/index.ts'

/** Where the drawing stands in the canvas: at the left, halfway up. Scrolling moves the view box only. */
export class Placement {
  /** What an export has put aside. */
  private saved: { viewBox: RenderBox; contentOffset: Point } | null = null

  constructor(private readonly paper: FormulaPaper) {
    this.moveToCenter()
  }

  relocate(): void {
    this.paper.container.setTranslate(0, -this.paper.container.getRenderBox().height / 2)
    this.moveTo(0)
  }

  moveTo(x: number, y = -this.paper.getViewBox().height / 2): void {
    const { width, height } = this.paper.getViewBox()
    this.paper.setViewBox(x, y, width, height)
  }

  moveToCenter(): void {
    this.moveTo(-this.paper.getViewBox().width / 2)
  }

  /** Draws the formula in its natural size from the paper's corner, for a picture. */
  clear(): void {
    this.saved = { viewBox: this.paper.getViewBox(), contentOffset: this.paper.container.getTranslate() }
    this.moveToCenter()
    this.paper.node.removeAttribute('viewBox')
    this.paper.container.setTranslate(0, 0)
  }

  /** Undoes the last `clear`; false when there is none. */
  revert(): void | false {
    if (!this.saved) return false
    const { viewBox, contentOffset } = this.saved
    this.saved = null
    this.paper.setViewBox(viewBox.x, viewBox.y, viewBox.width, viewBox.height)
    this.paper.container.setTranslate(contentOffset.x, contentOffset.y)
  }
}
