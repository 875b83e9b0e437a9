import { logFailure } from '@teaching/failure-log'
import type { FabricObject } from 'fabric'
import { library } from './drawingLibrary'

let packing = Promise.resolve()

/**
 * Replaces the pixels of strokes by their PNG, a small part of the size, which the browser unpacks when it has to draw
 * it. Without this, a lesson's drawings would fill a board's memory. One at a time, so that the board can draw on.
 */
export function packPictures(strokes: FabricObject[]): void {
  for (const stroke of strokes) {
    packing = packing.then(() => packPicture(stroke)).catch((error: unknown) => logFailure('pack a stroke', error))
  }
}

async function packPicture(stroke: FabricObject): Promise<void> {
  if (isShown(stroke) || !(stroke instanceof library.FabricImage)) return
  const pixels = stroke.getElement()
  if (!(pixels instanceof HTMLCanvasElement)) return
  const png = await new Promise<Blob | null>((resolve) => { pixels.toBlob(resolve) })
  if (!png) return
  const image = await loadImage(png)
  // A step back may have shown it again meanwhile.
  if (isShown(stroke)) return
  stroke.setElement(image)
  // Gives the memory back now, not when the browser tidies up.
  pixels.width = 0
}

/** Loads without decoding, which would bring the pixels back. */
async function loadImage(file: Blob): Promise<HTMLImageElement> {
  const image = new Image()
  const loaded = new Promise((resolve, reject) => Object.assign(image, { onload: resolve, onerror: reject }))
  image.src = URL.createObjectURL(file)
  await loaded.finally(() => URL.revokeObjectURL(image.src))
  return image
}

/** A shown page needs the pixels themselves: the browser would unpack every stroke again at each step back. */
export function unpackPicture(stroke: FabricObject): void {
  if (!(stroke instanceof library.FabricImage)) return
  const packed = stroke.getElement()
  if (packed instanceof HTMLImageElement) stroke.setElement(library.util.copyCanvasElement(packed as CanvasImageSource as HTMLCanvasElement))
}

function isShown(stroke: FabricObject): boolean {
  return stroke.canvas !== undefined
}
