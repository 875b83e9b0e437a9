import { type Path, PencilBrush } from 'fabric'

/** Leaves its way as an object that takes the pixels off all below it: no stroke has to be copied. */
export class Eraser extends PencilBrush {
  override needsFullRender(): boolean {
    return true
  }

  /** Takes the way so far off the shown drawing. */
  override _render(): void {
    const context = this.canvas.getContext()
    context.save()
    this._setBrushStyles(context)
    context.globalCompositeOperation = 'destination-out'
    super._render(context)
    context.restore()
  }

  override createPath(way: Parameters<PencilBrush['createPath']>[0]): Path {
    return super.createPath(way).set({ globalCompositeOperation: 'destination-out', objectCaching: false })
  }
}
