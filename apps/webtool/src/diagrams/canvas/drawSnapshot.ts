import { describeFailure } from '@teaching/failure-log'
import type { LogicFlow } from '@logicflow/core'
import { PictureFailure } from '../PictureFailure'

/** Everything on the canvas that only helps to edit. */
const controls = '.lf-anchor, .lf-resize-control-group, .lf-rotate-control, .lf-outline, .lf-outline-node, .lf-outline-edge, .lf-edge-adjust-point, .lf-edge-append'

/** Device pixels that the picture is wider and higher than the drawing, and CSS pixels before it. */
const spare = 80
const margin = 12

/** A PNG picture of the drawing alone on a transparent ground, whatever part of it the screen shows. */
export async function drawSnapshot(canvas: LogicFlow): Promise<Blob> {
  const shown = canvas.container.querySelector<SVGSVGElement>('.lf-canvas-overlay')!
  const copy = shown.cloneNode(true) as SVGSVGElement
  const drawing = copy.querySelector<SVGGElement>('.lf-base')!
  const view = drawing.parentElement!
  view.removeAttribute('transform')
  view.replaceChildren(drawing)
  drawing.querySelectorAll(controls).forEach((control) => control.remove())

  const { x, y, width, height } = measure(copy, drawing, shown)
  const scale = Math.max(1, devicePixelRatio)
  const size = { width: Math.ceil(width * scale) + spare, height: Math.ceil(height * scale) + spare }
  copy.setAttribute('viewBox', `${x - margin} ${y - margin} ${size.width / scale} ${size.height / scale}`)
  copy.setAttribute('width', String(size.width))
  copy.setAttribute('height', String(size.height))
  copy.style.fontFamily = getComputedStyle(shown).fontFamily
  copy.prepend(styleOf(shown))

  return toPng(copy, size)
}

async function toPng(drawing: SVGSVGElement, size: { width: number; height: number }): Promise<Blob> {
  const picture = new Image()
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(writeXml(drawing))}`
  const paper = Object.assign(document.createElement('canvas'), size)
  try {
    await picture.decode()
    paper.getContext('2d')!.drawImage(picture, 0, 0)
  } catch (error) {
    throw new PictureFailure(describeFailure(error))
  }
  return new Promise((resolve, reject) => {
    paper.toBlob((blob) => (blob ? resolve(blob) : reject(new PictureFailure('The drawing is too large'))), 'image/png')
  })
}

/** Only what stands in the page has a size; the copy is gone again before anything is painted. */
function measure(copy: SVGSVGElement, drawing: SVGGElement, shown: SVGSVGElement): DOMRect {
  shown.after(copy)
  const box = drawing.getBBox()
  copy.remove()
  return box
}

/** The page's rules for what is in the drawing, such as labels and formulas. */
function styleOf(shown: SVGSVGElement): SVGStyleElement {
  const style = document.createElementNS('http://www.w3.org/2000/svg', 'style')
  style.textContent = [...document.styleSheets].flatMap(readRules).filter((rule) => isFor(rule, shown)).map(({ cssText }) => cssText).join('')
  return style
}

function readRules(sheet: CSSStyleSheet): CSSRule[] {
  try {
    return [...sheet.cssRules]
  } catch {
    // A sheet of another origin keeps its rules to itself.
    return []
  }
}

function isFor(rule: CSSRule, shown: SVGSVGElement): boolean {
  if (!(rule instanceof CSSStyleRule)) return rule instanceof CSSFontFaceRule
  try {
    return shown.querySelector(rule.selectorText) !== null
  } catch {
    return false
  }
}

/** Labels may hold characters that XML refuses. */
function writeXml(element: SVGSVGElement): string {
  // oxlint-disable-next-line no-control-regex
  return new XMLSerializer().serializeToString(element).replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f]/g, '')
}
