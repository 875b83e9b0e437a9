/** As the kit gives it with the style of a label. */
interface Font {
  fontSize: number
  fontFamily?: unknown
  fontWeight?: unknown
  fontStyle?: unknown
}

let context: CanvasRenderingContext2D | null | undefined
let pageFont: string | undefined

/** How wide a line of text will be, by default in the font of the page. */
export function measureText(text: string, { fontSize, fontFamily, fontWeight, fontStyle }: Font): number {
  context ??= document.createElement('canvas').getContext('2d')
  if (!context) return 0
  pageFont ??= getComputedStyle(document.body).fontFamily
  context.font = [fontStyle, fontWeight, `${fontSize}px`, fontFamily ?? pageFont].filter(Boolean).join(' ')
  return context.measureText(text).width
}
