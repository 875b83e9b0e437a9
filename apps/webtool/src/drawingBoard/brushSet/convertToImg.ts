import { type BaseBrush, type Canvas, FabricImage, Point } from 'fabric'
import { trimCanvas } from './utilities'

declare module 'fabric' {
  interface CanvasEvents {
    'image:created': { img: FabricImage }
  }
}

/** A canvas that knows where the pointer has been spares the reading of its whole surface, which takes several frames. */
export interface StrokeCanvas extends Canvas {
  strokeCorners?: { min: Point; max: Point }
}

/** No brush draws further from the pointer. Splashes of ink fly the farthest. */
const reach = 100

/** Turns what a brush has drawn on the top surface into a picture on the canvas, and announces it. */
export function convertToImg(this: BaseBrush): FabricImage {
  const { canvas } = this
  const scale = 1 / canvas.getRetinaScaling()
  const { drawing, left, top } = copyStroke(canvas)
  const { x, y } = trimCanvas(drawing)
  const img = new FabricImage(drawing, {
    originX: 'left', originY: 'top', left: (left + x) * scale, top: (top + y) * scale, scaleX: scale, scaleY: scale,
  })
  canvas.add(img)
  img.setCoords()
  canvas.clearContext(canvas.contextTop)
  canvas.fire('image:created', { img })
  return img
}

function copyStroke(canvas: StrokeCanvas): { drawing: HTMLCanvasElement; left: number; top: number } {
  const { upperCanvasEl, strokeCorners } = canvas
  const size = new Point(upperCanvasEl.width, upperCanvasEl.height)
  const toPixels = (point: Point) => point.scalarMultiply(canvas.getRetinaScaling()).max(new Point()).min(size)
  const from = strokeCorners ? toPixels(strokeCorners.min.scalarSubtract(reach)) : new Point()
  const to = strokeCorners ? toPixels(strokeCorners.max.scalarAdd(reach)) : size
  const [left, top] = [Math.floor(from.x), Math.floor(from.y)]
  const drawing = document.createElement('canvas')
  drawing.width = Math.max(1, Math.ceil(to.x) - left)
  drawing.height = Math.max(1, Math.ceil(to.y) - top)
  drawing.getContext('2d', { willReadFrequently: true })!.drawImage(upperCanvasEl, -left, -top)
  return { drawing, left, top }
}
