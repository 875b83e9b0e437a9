import type { FabricImage } from 'fabric'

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
