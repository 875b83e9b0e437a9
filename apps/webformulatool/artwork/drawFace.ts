import { typeset } from '@teaching/typesetting'
import { typesetSource } from '../src/engine/index.ts'
import { parseLatex } from '../src/engine/tree/LatexParser.ts'

export interface Face {
  x: number
  y: number
  width: number
  height: number
  /** The size of the type, in pixels. */
  type: number
}

/** Stands for an empty slot: a box with the line width and dashes of the formula's own, in a calmer colour. */
const slot = '<rect x="150" y="-230" width="640" height="930" rx="60" fill="#eaf3ff" stroke="#5b9bea" stroke-width="45" stroke-dasharray="120 90"/>'
const slotSpace = String.raw`\part{slot}{\Space{0.94em}{0.85em}{0.35em}}`

/** One key's face as SVG: what the key puts into the formula, with its empty slots. */
export function drawFace(key: string, face: Face): string {
  const latex = typesetSource(parseLatex(key), (source, operand) =>
    typeof operand === 'object' && operand.name === 'placeholder' ? slotSpace : source,
  )
  const svg = typeset(latex)
  const [x, y, width, height] = svg.getAttribute('viewBox')!.split(' ').map(Number) as [number, number, number, number]
  // Short symbols stand on one line across the keys; what is taller than a line of text is centred.
  const top = Math.min(y, -750)
  const bottom = Math.max(y + height, 250)
  const scale = Math.min(face.type / 1000, (face.width * 0.84) / width, (face.height * 0.84) / (bottom - top))
  const left = face.x + face.width / 2 - (x + width / 2) * scale
  const baseline = face.y + face.height / 2 - ((top + bottom) / 2) * scale
  const place = `translate(${round(left)} ${round(baseline)}) scale(${round(scale)} ${round(-scale)})`
  return `<g transform="${place}">${plainMarkup(svg.firstElementChild!)}</g>`
}

/** The paths with their places, without what only the typesetter and the editor need. */
function plainMarkup(element: Element): string {
  if (element.getAttribute('data-part') === 'slot') return group(element, slot)
  if (element.tagName === 'path') return group(element, `<path d="${element.getAttribute('d')}"/>`)
  return group(element, [...element.children].map(plainMarkup).join(''))
}

function group(element: Element, content: string): string {
  const transform = element.getAttribute('transform')
  if (!content || !transform || transform === 'scale(1,-1)') return content
  return `<g transform="${transform}">${content}</g>`
}

function round(value: number): number {
  return Math.round(value * 10_000) / 10_000
}
