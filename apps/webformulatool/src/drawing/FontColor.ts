const texts = new Set(['text', 'tspan', 'textpath'])
const holders = new Set([...texts, 'g', 'svg', 'defs', 'symbol', 'marker', 'path'])
const blacks = ['black', '#000000', '#000']

/** The colour of the formula's glyphs and bars. Boxes and frames of other colours keep theirs. */
export class FontColor {
  private previous: string

  constructor(public current: string) {
    this.previous = current
  }

  /** Keeps a new colour, and gives it to what is drawn there. */
  set(color: string, drawing: Element): void {
    this.previous = this.current
    this.current = color
    this.paint(drawing)
  }

  private paint(element: Element): void {
    const name = element.nodeName.toLowerCase()
    const fill = element.getAttribute('fill')
    const isInk = texts.has(name) || (name === 'path' && fill !== null && [...blacks, this.previous].includes(fill))
    // Setting an equal colour would draw the glyph anew.
    if (isInk && fill !== this.current) {
      element.setAttribute('fill', this.current)
      ;(element as SVGElement).style.fill = this.current
    }
    if (!holders.has(name)) return
    for (const child of element.children) this.paint(child)
  }
}
