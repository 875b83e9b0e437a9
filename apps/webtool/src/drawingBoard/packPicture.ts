import type { FabricImage } from 'fabric'
import { library } from './drawingLibrary'

/**
 * Replaces a stroke's pixels by its PNG, a small part of the size, which the browser unpacks when it has to draw it.
 * Without this, a lesson's pages would fill a board's memory.
 */
export async function packPicture(picture: FabricImage): Promise<void> {
  const pixels = picture.getElement()
  if (!(pixels instanceof HTMLCanvasElement)) return
  const png = await new Promise<Blob | null>((resolve) => { pixels.toBlob(resolve) })
  if (!png) return
  const image = new Image()
  image.src = URL.createObjectURL(png)
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  picture.setElement(image)
}

/** A shown page needs the pixels themselves: the browser would unpack every stroke again at each step back. */
export function unpackPicture(picture: FabricImage): void {
  const packed = picture.getElement()
  if (packed instanceof HTMLImageElement) picture.setElement(library.util.copyCanvasElement(packed as CanvasImageSource as HTMLCanvasElement))
}
