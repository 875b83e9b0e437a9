/*
 * Puts the drawing and its colouring picture together into one PNG, returned as a data URL.
 * Without a colouring picture the drawing's own surface is exported directly; otherwise the
 * picture is loaded, placed by the same rule as placePainting gives, and covered with the drawing.
 */
import type { DrawingCanvas } from './DrawingCanvas'
import type { PaintingRecord } from './paintings/catalogue'
import { placePainting } from './paintings/placePainting'

/**
 * Eager loading fetches just the addresses, not the pictures; `no-inline` keeps small files from
 * becoming data URLs.
 */
const files = import.meta.glob<string>('./paintings/pictures/*.svg', { eager: true, query: '?no-inline', import: 'default' })

/** Addresses of the colouring pictures' files by their names. */
export const imageObj = new Map(Object.entries(files).map(([path, address]) => [path.replace(/^.*\/|\.svg$/g, ''), address]))

/** The page as the child sees it: the drawing, above its colouring picture. The rest stays transparent. */
export async function exportPage(canvas: DrawingCanvas, painting?: PaintingRecord): Promise<string> {
  const drawing = canvas.lowerCanvasEl
  if (!painting) return drawing.toDataURL('image/png')
  const picture = await loadPicture(painting)
  const page = document.createElement('canvas')
  page.width = drawing.width
  page.height = drawing.height
  const { left, top, width, height } = placePainting(painting, canvas)
  // The placement is in layout units but the surface in device pixels: at a scaling of 2, a left
  // of 752.5 becomes 1505.
  const scale = canvas.getRetinaScaling()
  const context = page.getContext('2d')!
  context.drawImage(picture, left * scale, top * scale, width * scale, height * scale)
  // Drawn last, or the picture would cover the strokes.
  context.drawImage(drawing, 0, 0)
  return page.toDataURL('image/png')
}

async function loadPicture({ iconName, width, height }: PaintingRecord): Promise<HTMLImageElement> {
  const image = new Image(width, height)
  image.src = imageObj.get(iconName) ?? ''
  // drawImage needs a loaded picture; a failed load rejects and so fails the export.
  await image.decode()
  return image
}
