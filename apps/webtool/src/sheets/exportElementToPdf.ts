import { layOutSheets, type PrintedText } from './layOutSheets'

/** A4 in millimetres. */
const page = { width: 210, height: 297 }
const scale = 2

export interface PdfOptions {
  /** White around the text on every page, in millimetres. */
  margin?: { x: number; y: number }
  /** Below which part of a page nothing begins that doesn't fit on it. */
  lateStart?: number
  /** From 0 to 1. */
  quality?: number
  /** The last touch on the picture of a page. */
  finish?: (picture: HTMLCanvasElement) => void
  /** From 0 to 1. */
  onProgress?: (done: number) => void
  signal?: AbortSignal
}

/** Draws a text on `paper` as an A4 PDF, sheet by sheet. */
export async function exportElementToPdf(printed: PrintedText, options: PdfOptions = {}): Promise<Blob> {
  const { margin = { x: 5, y: 5 }, lateStart = 0.6, quality = 0.9, finish, onProgress, signal } = options
  const [{ jsPDF: Pdf }, { snapdom }] = await Promise.all([import('jspdf'), import('@zumer/snapdom')])
  const pdf = new Pdf({ unit: 'mm', format: 'a4', orientation: 'portrait' })
  const width = printed.paper.offsetWidth
  /** Millimetres on paper for each pixel of the page. */
  const ratio = (page.width - 2 * margin.x) / width
  let isFirst = true
  for (const { sheet, height, done } of layOutSheets(printed, Math.floor((page.height - 2 * margin.y) / ratio), lateStart)) {
    const picture = await whileShown(sheet, snapdom.toCanvas(sheet, { scale, dpr: 1, backgroundColor: '#fff' }))
    signal?.throwIfAborted()
    finish?.(picture)
    if (!isFirst) pdf.addPage()
    isFirst = false
    pdf.addImage(picture.toDataURL('image/jpeg', quality), 'JPEG', margin.x, margin.y, width * ratio, height * ratio)
    onProgress?.(done)
    // Lets the page draw and the teacher go on.
    await new Promise((resolve) => { setTimeout(resolve) })
  }
  return pdf.output('blob')
}

/** Away from the page a sheet has no height, and one that goes while it is drawn never becomes a picture. */
function whileShown<Result>(sheet: HTMLElement, drawing: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const stopWhenGone = () => { if (!sheet.isConnected) reject(new Error('The text has left the page while it was printed')) }
    const watch = setInterval(stopWhenGone, 500)
    stopWhenGone()
    drawing.then(resolve, reject).finally(() => clearInterval(watch))
  })
}
