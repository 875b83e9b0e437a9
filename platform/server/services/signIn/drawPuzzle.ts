/*
 * Builds a sliding puzzle: a random landscape with a hole, a strip holding the cut-out piece, and
 * the distance that solves it. One scene string and one placement feed both pictures, so the piece
 * shows just what the hole hides. Only x is returned as the answer, because the strip has the full
 * height and the piece already sits at the right level in it.
 */
import { randomInt } from 'node:crypto'
import { svg } from './drawCaptcha.ts'

const width = 352
const height = 192
const pieceWidth = 72

/** A piece of 44 by 44 with a knob above and one on the right. */
const piece = 'M0 0h14a8 8 0 1 1 16 0h14v14a8 8 0 1 1 0 16v14H0z'

const skies = [['#bfe3ff', '#5b9bd5', '#3f7d4e'], ['#ffe0bd', '#e08e5a', '#8a5a44'], ['#d9d2ff', '#8478c8', '#4d6a8f']]

export interface Puzzle {
  picture: string
  piece: string
  /** Where the piece's picture belongs, from the left. */
  x: number
}

/** A landscape with a hole, and the piece that fills it. */
export function drawPuzzle(): Puzzle {
  // At most 261, so the strip of 72 ends at 333, inside the width of 352.
  const x = randomInt(90, 262)
  const y = randomInt(24, 128)
  const scene = drawScene()
  // The 10 leaves room for the outline on the left; the knob on the right reaches x + 62, still
  // inside the strip.
  const place = `transform="translate(${x + 10} ${y})"`
  return {
    picture: svg(width, height, `${scene}<path ${place} d="${piece}" fill="#16202c" fill-opacity=".58" stroke="#fff" stroke-width="1.5"/>`),
    piece: svg(
      pieceWidth,
      height,
      `<clipPath id="piece"><path ${place} d="${piece}"/></clipPath><g clip-path="url(#piece)">${scene}</g><path ${place} d="${piece}" fill="none" stroke="#fff" stroke-width="2"/>`,
      `${x} 0 ${pieceWidth} ${height}`,
    ),
    x,
  }
}

function drawScene(): string {
  const [sky, far, near] = skies[randomInt(skies.length)]!
  const trees = [0, 1, 2, 3, 4, 5, 6].map((index) => {
    const x = 10 + index * 52 + randomInt(24)
    const y = 150 + randomInt(26)
    return `<path d="M${x} ${y}l14-${randomInt(40, 62)} 14 50z" fill="#23513a"/><path d="M${x + 11} ${y - 4}h6v14h-6z" fill="#6b4a35"/>`
  })
  return [
    `<rect width="${width}" height="${height}" fill="${sky}"/>`,
    `<circle cx="${randomInt(40, 312)}" cy="${randomInt(26, 52)}" r="18" fill="#fff3b0"/>`,
    `<path d="M0 120l60-${randomInt(40, 70)} 50 40 70-${randomInt(50, 90)} 80 70 50-40 42 40V${height}H0z" fill="${far}"/>`,
    `<path d="M0 150q88-${randomInt(30, 56)} 176 0t176 0v42H0z" fill="${near}"/>`,
    ...trees,
  ].join('')
}
