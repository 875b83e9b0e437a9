import { EraserBrush } from '@erase2d/fabric'
import type { Canvas } from 'fabric'
import { library } from './drawingLibrary'

/**
 * The library's eraser also draws, at each move, everything that can't be erased. Here there is nothing of the kind,
 * and a weak board would need several frames for it.
 */
export class Eraser extends EraserBrush {
  constructor(canvas: Canvas) {
    super(canvas)
    this.dispose()
  }

  override drawEffect(): void {}

  /** Takes the way so far off the shown drawing. */
  override _render(): void {
    const context = this.canvas.getContext()
    context.save()
    this._setBrushStyles(context)
    context.globalCompositeOperation = 'destination-out'
    library.PencilBrush.prototype._render.call(this, context)
    context.restore()
  }
}
