import { browserAdaptor } from '@mathjax/src/js/adaptors/browserAdaptor.js'

type Attributes = Record<string, unknown>

const black = '#000000'

/** What the style sheet of the typesetter, which we leave out, gives to the lines of a table. */
const tableLineWidth = 70

/** How far a line of text reaches below and above its baseline. */
const line = { bottom: -250, top: 750 }

/**
 * Makes the elements of a drawing. Glyphs, bars and frames all come out as filled paths with a colour of their own:
 * so a formula can be recoloured, and looks the same wherever its SVG is put.
 */
export function pathAdaptor(): ReturnType<typeof browserAdaptor> {
  const adaptor = browserAdaptor()
  const makeElement = adaptor.node.bind(adaptor)
  adaptor.node = (kind, given = {}, children, namespace) => {
    const shape = shapes[kind]?.(given)
    if (shape) return makeElement(shape.kind, shape.attributes, children, namespace)
    const isInk = kind === 'path' || kind === 'text'
    return makeElement(kind, isInk ? { fill: black, ...given } : given, children, namespace)
  }
  return adaptor
}

interface Shape {
  kind: 'path' | 'rect'
  attributes: Attributes
}

const shapes: Record<string, (given: Attributes) => Shape> = {
  line(given) {
    const [x1, y1, x2, y2] = readLengths(given, 'x1', 'y1', 'x2', 'y2')
    const half = widthOf(given) / 2
    const [dx, dy] = x1 === x2 ? [half, 0] : [0, half]
    return path(box(Math.min(x1, x2) - dx, Math.min(y1, y2) - dy, Math.abs(x2 - x1) + 2 * dx, Math.abs(y2 - y1) + 2 * dy))
  },

  rect(given) {
    if (given.fill === 'transparent') return { kind: 'rect', attributes: partBox(given) }
    // Behind the message about LaTeX that can't be read.
    if ('data-background' in given) return { kind: 'rect', attributes: { fill: '#ffebeb', ...given } }
    const [x, y, width, height] = readLengths(given, 'x', 'y', 'width', 'height')
    const isFrame = given.fill === 'none' || 'data-frame' in given
    if (!isFrame) return path(box(x, y, width, height))
    const t = widthOf(given)
    return path(box(x - t / 2, y - t / 2, width + t, height + t) + box(x + t / 2, y + t / 2, width - t, height - t))
  },
}

/** The box of a part is as high as a line at least, so that a minus sign can be hit as easily as a letter. */
function partBox(given: Attributes): Attributes {
  const [x, y, width, height] = readLengths(given, 'x', 'y', 'width', 'height')
  const bottom = Math.min(y, line.bottom)
  // A negative space would have no box at all.
  return { fill: given.fill, x, y: bottom, width: Math.max(width, 1), height: Math.max(y + height, line.top) - bottom }
}

function path(d: string): Shape {
  return { kind: 'path', attributes: { fill: black, 'fill-rule': 'evenodd', d } }
}

type Lengths = [number, number, number, number]

function readLengths(given: Attributes, ...names: [string, string, string, string]): Lengths {
  return names.map((name) => Number(given[name] ?? 0)) as Lengths
}

function widthOf(given: Attributes): number {
  return Number(given['stroke-width'] ?? given['stroke-thickness'] ?? tableLineWidth)
}

function box(x: number, y: number, width: number, height: number): string {
  return `M${round(x)} ${round(y)}h${round(width)}v${round(height)}h${round(-width)}z`
}

function round(length: number): number {
  return Math.round(length * 10) / 10
}
