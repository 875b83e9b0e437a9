import type { PaintingRecord } from './catalogue'

interface Size {
  width: number
  height: number
}

/** Room for the tools, below the picture. */
const below = 150
const above = 16

/** Where a colouring picture lies on the sheet. One that is too tall for a low window gets smaller, or its head would be missing. */
export function placePainting(painting: PaintingRecord, sheet: Size): Size & { left: number; top: number } {
  const scale = Math.min(1, Math.max(0.2, (sheet.height - below - above) / painting.height))
  const [width, height] = [painting.width * scale, painting.height * scale]
  return { width, height, left: (sheet.width - width) / 2, top: sheet.height - below - height }
}
