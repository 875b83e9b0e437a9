/** A4 in millimetres, less the margin. */
const margin = 5
const printed = { width: 200, height: 287 }
const scale = 2

interface PdfOptions {
  /** From 0 to 1. */
  onProgress?: (done: number) => void
  signal?: AbortSignal
}

/**
 * Draws a part of the page as an A4 PDF. It is drawn sheet by sheet: browsers leave a canvas of some 65,000 rows
 * empty without a word.
 */
export async function exportElementToPdf(element: HTMLElement, { onProgress, signal }: PdfOptions = {}): Promise<Blob> {
  const [{ jsPDF: Pdf }, { snapdom }] = await Promise.all([import('jspdf'), import('@zumer/snapdom')])
  const pdf = new Pdf({ unit: 'mm', format: 'a4', orientation: 'portrait' })
  const { offsetWidth: width, offsetHeight: height } = element
  const sheetHeight = Math.floor((printed.height * width) / printed.width)
  const capture = await snapdom(element, { exclude: ['.card-bar', '.ProseMirror-gapcursor'], excludeMode: 'remove' })
  for (let top = 0; top < height; top += sheetHeight) {
    signal?.throwIfAborted()
    const rows = Math.min(sheetHeight, height - top)
    if (top > 0) pdf.addPage()
    const sheet = await capture.toCanvas({ scale, dpr: 1, backgroundColor: '#fff', crop: { x: 0, y: top, width, height: rows } })
    pdf.addImage(sheet, 'JPEG', margin, margin, printed.width, (printed.width * rows) / width)
    onProgress?.(Math.min(1, (top + rows) / height))
    // Lets the page draw and the teacher go on.
    await new Promise((resolve) => { setTimeout(resolve) })
  }
  return pdf.output('blob')
}
