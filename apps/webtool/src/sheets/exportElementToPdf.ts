import { layOutSheets } from './layOutSheets'

/** A4 in millimetres, less the margin. */
const margin = 5
const printed = { width: 200, height: 287 }
const scale = 2

interface PdfOptions {
  /** From 0 to 1. */
  onProgress?: (done: number) => void
  signal?: AbortSignal
}

/** Draws the plan on `paper` as an A4 PDF, sheet by sheet. */
export async function exportElementToPdf(paper: HTMLElement, { onProgress, signal }: PdfOptions = {}): Promise<Blob> {
  const [{ jsPDF: Pdf }, { snapdom }] = await Promise.all([import('jspdf'), import('@zumer/snapdom')])
  const pdf = new Pdf({ unit: 'mm', format: 'a4', orientation: 'portrait' })
  const width = paper.offsetWidth
  let isFirst = true
  for (const { sheet, height, done } of layOutSheets(paper, Math.floor((printed.height * width) / printed.width))) {
    const picture = await snapdom.toCanvas(sheet, { scale, dpr: 1, backgroundColor: '#fff' })
    signal?.throwIfAborted()
    if (!isFirst) pdf.addPage()
    isFirst = false
    pdf.addImage(picture.toDataURL('image/jpeg', 0.9), 'JPEG', margin, margin, printed.width, (printed.width * height) / width)
    onProgress?.(done)
    // Lets the page draw and the teacher go on.
    await new Promise((resolve) => { setTimeout(resolve) })
  }
  return pdf.output('blob')
}
