import { typeset } from '@teaching/typesetting'
import { countParts, numberParts } from './rowSources.ts'
import { svgElement } from './svg.ts'

export interface TypesetChild {
  /** All drawn parts of the child, itself first, in the order in which they begin in its LaTeX. */
  parts: SVGGElement[]
  /** Where it stands in the row, in the units of the typesetter. */
  x: number
  width: number
}

/** Typesets what stands side by side. */
export function typesetRow(sources: readonly string[]): TypesetChild[] {
  const drawn: SVGGElement[] = []
  for (const part of typeset(numberParts(sources.join(' '))).querySelectorAll<SVGGElement>('[data-part]')) {
    drawn[Number(part.getAttribute('data-part'))] = part
    part.removeAttribute('data-part')
  }
  let next = 0
  return sources.map((source) => {
    const parts = Array.from({ length: countParts(source) }, () => drawn[next++] ?? createHiddenPart())
    const [itself] = parts as [SVGGElement]
    const x = Number(/^translate\((-?[\d.]+)/.exec(itself.getAttribute('transform') ?? '')?.[1] ?? 0)
    return { parts, x, width: Number(itself.firstElementChild!.getAttribute('width')) }
  })
}

/** Nothing is drawn inside a phantom, but the cursor passes through it. */
function createHiddenPart(): SVGGElement {
  const hidden = svgElement('g')
  hidden.append(svgElement('rect', { y: -250, width: 1, height: 1000, fill: 'transparent' }))
  return hidden
}
