/** A sign of a reaction equation, drawn for a box of 64 × 64 pixels. Most grow with their box. */
export interface Sign {
  type: string
  /**
   * Set for the sign whose `draw` ignores the box, so its outline is the same at any size.
   */
  isFixed?: boolean
  /** From the box's left and right sides to what a hand takes hold of. */
  inset?: number
  /**
   * Gives SVG markup in the box's own pixels, with (0, 0) at the top left corner. Below 64 pixels
   * `excess` is 0, so a sign keeps its first length there instead of shrinking.
   */
  draw: (width: number, height: number) => string
}

const dark = 'rgb(70,70,70)'
/** How much longer a sign is than in its first box. */
const excess = (size: number) => Math.max(0, size - 64)

const line = (x1: number, y1: number, x2: number, y2: number) => `<path d="M${x1} ${y1}L${x2} ${y2}"/>`
/**
 * Joining turns each pair into "x,y", so the attribute reads like "28,29 32,25 36,29".
 */
const open = (...points: [number, number][]) => `<polyline points="${points.join(' ')}"/>`
const closed = (fill: string, ...points: [number, number][]) => `<polygon fill="${fill}" points="${points.join(' ')}"/>`
const doubleLine = (from: number, to: number, y: number) => line(from, y, to, y) + line(from, y + 4, to, y + 4)

/**
 * The triangle's left offset `c` grows by half of what the lines grow by, which keeps it centred
 * over them. At width 64, `a` is 37 and `c` is 13: the tip is at x = 32 and the lines run from 15
 * to 49. At width 84 the tip is at 42 and the lines run from 15 to 69.
 */
function triangleWithLines(width: number, triangleTop: number, lines: number): string {
  const a = 37 + excess(width)
  const c = (a - 11) / 2
  return closed('none', [c + 19, triangleTop], [c + 13, triangleTop + 9], [c + 26, triangleTop + 9]) + doubleLine(15, a + 12, lines)
}

export const signs: Sign[] = [
  {
    type: 'LineArrowTop',
    draw: (_width, height) => line(32, 25, 32, 39 + excess(height)) + open([28, 29], [32, 25], [36, 29]),
  },
  {
    type: 'LineArrowDown',
    draw(_width, height) {
      // The start stays at y = 25 and the head is placed from `end`, so only the shaft stretches:
      // it ends at 39 for a height of 64 and at 59 for 84.
      const end = 39 + excess(height)
      return line(32, 25, 32, end) + open([28, end - 4], [32, end], [36, end - 4])
    },
  },
  {
    type: 'LineArrowLeft',
    draw: (width) => line(21, 32, 43 + excess(width), 32) + closed(dark, [25, 35], [21, 32], [25, 29]),
  },
  {
    type: 'LineArrowRight',
    draw(width) {
      const end = 43 + excess(width)
      return line(21, 32, end, 32) + closed('#444444', [end - 4, 29], [end, 32], [end - 4, 35])
    },
  },
  { type: 'DoubleLine', draw: (width) => doubleLine(21, 43 + excess(width), 30) },
  { type: 'EquilateralTriangle', isFixed: true, draw: () => closed('none', [32, 27], [26, 38], [38, 38]) },
  { type: 'Equivalent1', inset: 13, draw: (width) => triangleWithLines(width, 23, 38) },
  { type: 'Equivalent2', inset: 13, draw: (width) => triangleWithLines(width, 35, 26) },
  {
    type: 'Equivalent',
    inset: 13,
    draw(width) {
      // From a width of 64 on, this is the width less 13, so both arrows keep the distance of
      // `inset` from either side: 51 at 64, 87 at 100.
      const end = 51 + excess(width)
      return open([18, 26], [13, 30], [end, 30]) + open([13, 34], [end, 34], [end - 5, 38])
    },
  },
]
