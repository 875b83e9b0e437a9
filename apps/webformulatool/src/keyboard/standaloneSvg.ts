import type { FormulaPaper } from '../engine/index.ts'

/** The markup inside the paper, without the cursor bar and with the formula at the origin. */
export function copyDrawing({ node, container }: FormulaPaper): string {
  const copy = node.cloneNode(true) as SVGSVGElement
  const content = copy.children[[...node.children].indexOf(container.node)]!
  content.setAttribute('transform', 'translate( 0 0 )')
  copy.querySelector('.formula-editor-cursor')?.remove()
  // As XML: a host reads it without the tolerance of a browser.
  return new XMLSerializer().serializeToString(copy).replace(/^<svg[^>]*>|<\/svg>$/g, '')
}

/** A drawing that stands for itself, in the pixel size of its picture. */
export function standaloneSvg(markup: string, width: number, height: number): string {
  const namespaces = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"'
  return `<svg version="1.1" ${namespaces} style="overflow: visible" width="${width}" height="${height}">${markup}</svg>`
}
