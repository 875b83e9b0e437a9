import type { BaseNodeModel } from '@logicflow/core'
import { draw, type Piece } from './ElementDefinition'

const ellipsis = '…'
let context: CanvasRenderingContext2D | null | undefined
const fitted = new Map<string, string>()

/**
 * A node's label, each line cut off where it is wider than the node. The kit's own labels are laid out anew
 * with every movement, which a large drawing can't afford.
 */
export function drawLabel(model: BaseNodeModel): Piece {
  const { width, text: { x, y, value } } = model
  const { fontSize, color = '#000', lineHeight = 1.5, fontFamily, fontWeight, fontStyle, textDecoration } = model.getTextStyle()
  const rows = String(value).split('\n')
  const step = fontSize * lineHeight
  const font = `${fontStyle ?? ''} ${fontWeight ?? ''} ${fontSize}px ${fontFamily ?? 'sans-serif'}`
  return draw('text', { x, fill: color, fontSize, fontFamily, fontWeight, fontStyle, textDecoration, textAnchor: 'middle', dominantBaseline: 'central' }, rows.map((row, index) =>
    draw('tspan', { x, y: y + (index - (rows.length - 1) / 2) * step }, fit(row, width, font) as unknown as Piece)))
}

function fit(row: string, width: number, font: string): string {
  const key = `${font}|${width}|${row}`
  let result = fitted.get(key)
  if (result === undefined) {
    result = cutOff(row, width, font)
    fitted.set(key, result)
  }
  return result
}

function cutOff(row: string, width: number, font: string): string {
  context ??= document.createElement('canvas').getContext('2d')
  if (!context) return row
  context.font = font
  if (context.measureText(row).width <= width) return row
  const letters = [...row]
  while (letters.length && context.measureText(letters.join('') + ellipsis).width > width) letters.pop()
  return letters.join('') + ellipsis
}
