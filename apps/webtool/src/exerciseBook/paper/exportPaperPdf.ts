import { exportElementToPdf, type PdfOptions } from '../../sheets/exportElementToPdf'
import type { PrintedText } from '../../sheets/layOutSheets'
import { saveFile } from '../../ui/saveFile'

/** Saves a paper as an A4 PDF. A question that fits on a page isn't cut. */
export async function exportPaperPdf(printed: PrintedText, title: string, options: Pick<PdfOptions, 'pictures' | 'signal' | 'onProgress'>): Promise<void> {
  const look = { margin: { x: 0, y: 12 }, whole: 'blocks', quality: 1, finish: drawWatermark } as const
  const file = await exportElementToPdf(printed, { ...look, ...options })
  if (file) saveFile(file, `${title}.pdf`)
}

function drawWatermark(sheet: HTMLCanvasElement): void {
  const { width, height } = sheet
  const context = sheet.getContext('2d')!
  // It shows on white, and leaves the letters whole.
  context.globalCompositeOperation = 'multiply'
  context.setTransform(new DOMMatrix().rotate(25))
  context.font = '20px Microsoft Yahei'
  context.textAlign = 'center'
  context.textBaseline = 'middle'
  context.fillStyle = 'rgb(244, 244, 244)'
  for (let x = -width; x < width; x += 240) for (let y = -height; y < height; y += 100) context.fillText('Velmo', x, y)
}
