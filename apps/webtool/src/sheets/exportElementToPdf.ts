import { inTime } from '@teaching/in-time'
import { outerWindow } from '../shell/surroundings'
import { whenTypeset } from '../ui/typesetFormulas'
import { drawElement } from './drawElement'
import type { WholePieces } from './findSheetEnd'
import { layOutSheets, type PrintedText } from './layOutSheets'
import { type Pictures, readPictures } from './pictures'

/** A4 in millimetres. */
const page = { width: 210, height: 297 }
const scale = 2
const formulasLimitMs = 20_000

export interface PdfOptions {
  /** White around the text on every page, in millimetres. */
  margin?: { x: number; y: number }
  whole?: WholePieces
  /** From 0 to 1. */
  quality?: number
  /** The last touch on the picture of a page. */
  finish?: (picture: HTMLCanvasElement) => void
  /** Whether to print although some pictures would be empty frames. */
  mayLack?: (pictures: number) => boolean | Promise<boolean>
  /** Read beforehand, where somebody has been asked about missing ones. */
  pictures?: Pictures
  /** From 0 to 1. */
  onProgress?: (done: number) => void
  signal?: AbortSignal
}

/** Draws a text on `paper` as an A4 PDF, sheet by sheet; nothing when it may not lack the pictures that are missing. */
export async function exportElementToPdf(printed: PrintedText, options: PdfOptions = {}): Promise<Blob | undefined> {
  const { margin = { x: 5, y: 5 }, whole, quality = 0.9, finish, mayLack, onProgress, signal } = options
  const [{ jsPDF: Pdf }, pictures] = await Promise.all([
    import('jspdf'),
    options.pictures ?? readPictures([printed.text], signal),
    inTime(whenTypeset(), formulasLimitMs),
  ])
  if (pictures.missing && await mayLack?.(pictures.missing) === false) return undefined
  signal?.throwIfAborted()
  const pdf = new Pdf({ unit: 'mm', format: 'a4', orientation: 'portrait' })
  const width = printed.paper.offsetWidth
  /** Millimetres on paper for each pixel of the page. */
  const ratio = (page.width - 2 * margin.x) / width
  let isFirst = true
  for (const { sheet, height, done } of layOutSheets(printed, Math.floor((page.height - 2 * margin.y) / ratio), whole)) {
    if (isFirst) onProgress?.(0)
    const picture = await whileShown(sheet, drawElement(sheet, { scale, pictures }))
    signal?.throwIfAborted()
    finish?.(picture)
    if (!isFirst) pdf.addPage()
    isFirst = false
    pdf.addImage(picture.toDataURL('image/jpeg', quality), 'JPEG', margin.x, margin.y, width * ratio, height * ratio)
    onProgress?.(done)
    // Lets the page draw and the teacher go on.
    await whenPenRests()
  }
  return pdf.output('blob')
}

const penRestMs = 400
let penRestsFrom = 0
outerWindow.addEventListener('pointermove', ({ buttons }) => { if (buttons) penRestsFrom = performance.now() + penRestMs }, { capture: true, passive: true })

/** A sheet holds up the page for a moment: curves that somebody draws meanwhile would get corners. */
async function whenPenRests(): Promise<void> {
  do await new Promise((resolve) => { setTimeout(resolve, Math.max(0, penRestsFrom - performance.now())) })
  while (performance.now() < penRestsFrom)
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
