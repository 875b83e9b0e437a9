import { type BaseNodeModel, ElementState } from '@logicflow/core'
import { draw, type Piece } from './ElementDefinition'
import { measureText } from './measureText'

const ellipsis = '…'
/** Between the middle of a node and a label beside it. */
const gap = 8
const fitted = new Map<string, string[]>()

interface LabelLayout {
  /** How wide a line may be; as wide as the node when missing. */
  room?: number
  /** A line that is wider goes on in the next one; otherwise it is cut off. */
  wraps?: boolean
  /** The last line stands at the label's place, and the others above it; otherwise the first one, and the others below. */
  growsUp?: boolean
}

/** A node's label. The kit's own labels are laid out anew with every movement, which a large drawing can't afford. */
export function drawLabel(model: BaseNodeModel, { room = model.width, wraps = false, growsUp = false }: LabelLayout = {}): Piece | null {
  const { text: { x, y, value } } = model
  // While it is edited, an input stands in its place.
  if (!value || model.state === ElementState.TEXT_EDIT) return null
  const { fontSize, color = '#000', lineHeight = 1.5, fontFamily, fontWeight, fontStyle, textDecoration } = model.getTextStyle()
  const font = { fontSize, fontFamily, fontWeight, fontStyle }

  function fit(row: string): string[] {
    const key = JSON.stringify([row, room, wraps, font])
    const rows = fitted.get(key) ?? (wraps ? wrap : cutOff)(row, (letters) => measureText(letters, font) <= room)
    fitted.set(key, rows)
    return rows
  }

  const rows = String(value).split('\n').flatMap(fit)
  const top = growsUp ? 1 - rows.length : 0
  // Beside the node a long line goes away from it.
  const isBeside = x > model.x + gap
  const middleOf = (row: string) => (isBeside ? Math.max(x, model.x + gap + measureText(row, font) / 2) : x)
  return draw('text', { x, fill: color, fontSize, fontFamily, fontWeight, fontStyle, textDecoration, textAnchor: 'middle', dominantBaseline: 'central' }, rows.map((row, index) =>
    draw('tspan', { x: middleOf(row), y: y + (top + index) * fontSize * lineHeight }, row as unknown as Piece)))
}

type Fits = (letters: string) => boolean

function cutOff(row: string, fits: Fits): string[] {
  if (fits(row)) return [row]
  const letters = [...row]
  while (letters.length && !fits(letters.join('') + ellipsis)) letters.pop()
  return [letters.join('') + ellipsis]
}

function wrap(row: string, fits: Fits): string[] {
  const rows = ['']
  for (const letter of row) {
    const longer = rows.at(-1) + letter
    if (longer === letter || fits(longer)) rows[rows.length - 1] = longer
    else rows.push(letter)
  }
  return rows
}
