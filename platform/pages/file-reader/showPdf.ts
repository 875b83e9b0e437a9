/*
 * Shows a PDF as a column of canvases, one per page. The document is opened first, then an empty
 * canvas in the page's proportions is added for each page and watched by an observer. When a
 * canvas comes near the view, its page is looked up in a map and drawn at the resolution the
 * canvas needs.
 */
import { getDocument, GlobalWorkerOptions, type PDFPageProxy } from 'pdfjs-dist'
import workerAddress from 'pdfjs-dist/build/pdf.worker.min.mjs?url' // oxlint-disable-line import/default -- the build answers with an address
import type { Reader } from './main'

// Has to be set before `getDocument` starts the worker.
GlobalWorkerOptions.workerSrc = workerAddress
/**
 * Resolved against the page's address; the closing slash lets the folder names simply be appended.
 */
const resources = new URL('../pdf/', location.href).href

/** Pages stand there at once in their size, and are drawn when they come into view. */
export const showPdf: Reader = async (file, into) => {
  const pdf = await getDocument({
    data: await file.arrayBuffer(),
    cMapUrl: `${resources}cmaps/`,
    standardFontDataUrl: `${resources}standard_fonts/`,
    wasmUrl: `${resources}wasm/`,
  }).promise
  // The observer reports just the element, so this leads back from the canvas to its page.
  const pages = new Map<Element, PDFPageProxy>()
  const observer = new IntersectionObserver((entries) => {
    for (const { isIntersecting, target } of entries) {
      // The observer also reports canvases that aren't in view, as at the start, while `into`
      // isn't yet part of the page.
      if (!isIntersecting) continue
      // A page is drawn once; without this, scrolling back to it would draw it again.
      observer.unobserve(target)
      void draw(pages.get(target)!, target as HTMLCanvasElement)
    }
  }, { rootMargin: '600px' })
  // PDF pages count from 1. Waiting for each in turn keeps the canvases in page order.
  for (let number = 1; number <= pdf.numPages; number++) {
    const page = await pdf.getPage(number)
    const { width, height } = page.getViewport({ scale: 1 })
    const canvas = document.createElement('canvas')
    // Reserves the right height before anything is drawn, so the pages below don't jump.
    canvas.style.aspectRatio = `${width} / ${height}`
    pages.set(canvas, page)
    into.append(canvas)
    observer.observe(canvas)
  }
}

async function draw(page: PDFPageProxy, canvas: HTMLCanvasElement): Promise<void> {
  const { width } = page.getViewport({ scale: 1 })
  // Pixels wanted over page width: a canvas shown 800 wide on a screen of ratio 1, with a page 600
  // wide, gives 800 * 1.5 / 600 = 2. The 1.5 keeps text sharp on plain screens.
  const viewport = page.getViewport({ scale: (canvas.clientWidth * Math.max(devicePixelRatio, 1.5)) / width })
  // Setting the size empties a canvas, so it comes before the drawing.
  canvas.width = viewport.width
  canvas.height = viewport.height
  await page.render({ canvas, viewport }).promise
}
