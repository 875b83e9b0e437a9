/** Crops the element to what is drawn on it and gives the old place of the new top-left corner. */
export function trimCanvas(element: HTMLCanvasElement): { x: number; y: number } {
  const context = element.getContext('2d')!
  const { left, top, right, bottom } = paintedBox(context.getImageData(0, 0, element.width, element.height))
  const [width, height] = [right - left + 1, bottom - top + 1]
  const pixels = context.getImageData(left, top, width, height)
  element.width = width
  element.height = height
  context.putImageData(pixels, 0, 0)
  return { x: left, y: top }
}

function paintedBox({ data, width, height }: ImageData): { left: number; top: number; right: number; bottom: number } {
  // A pixel without alpha is stored without colour too, so that one look at all four bytes tells.
  const pixels = new Uint32Array(data.buffer)
  let top = 0
  while (top < height && isRowEmpty(pixels, top * width, width)) top++
  if (top === height) return { left: 0, top: 0, right: 0, bottom: 0 }
  let bottom = height - 1
  while (isRowEmpty(pixels, bottom * width, width)) bottom--
  let [left, right] = [width, -1]
  for (let y = top; y <= bottom; y++) {
    const row = y * width
    for (let x = 0; x < left; x++) if (pixels[row + x]) left = x
    for (let x = width - 1; x > right; x--) if (pixels[row + x]) right = x
  }
  return { left, top, right, bottom }
}

function isRowEmpty(pixels: Uint32Array, start: number, width: number): boolean {
  for (let index = start; index < start + width; index++) if (pixels[index]) return false
  return true
}

export type ColorValues = [red: number, green: number, blue: number, alpha: number]

/** Reads any colour text that style sheets know; nothing when it is no colour. */
export function colorValues(color?: string): ColorValues | undefined {
  if (!color) return undefined
  if (color.toLowerCase() === 'transparent') return [0, 0, 0, 0]
  if (color.startsWith('#')) return hexValues(color)
  const text = color.includes('rgb') ? color : computedColor(color)
  if (!text?.startsWith('rgb')) return undefined
  return (text.includes('rgba') ? text : `${text},1`).match(/[\d.]+/g)?.map(Number) as ColorValues | undefined
}

function hexValues(color: string): ColorValues {
  const digits = color.length < 7 ? color.slice(1).replace(/./g, '$&$&') : color.slice(1)
  const pair = (index: number) => Number.parseInt(digits.slice(index * 2, index * 2 + 2), 16)
  return [pair(0), pair(1), pair(2), digits.length > 6 ? pair(3) / 255 : 1]
}

/** Lets the page's style engine resolve names and other colour functions. */
function computedColor(color: string): string | undefined {
  const untouched = 'rgb(1, 2, 3)'
  const probe = document.body.appendChild(document.createElement('i'))
  try {
    probe.style.color = untouched
    if (probe.style.color !== untouched) return undefined
    probe.style.color = color
    if (probe.style.color === untouched || !probe.style.color) return undefined
    return getComputedStyle(probe).color
  } finally {
    probe.remove()
  }
}

/** A random number from `min` up to, not including, `max`. */
export function getRandom(max?: number, min?: number): number {
  const from = min || 0
  return from + Math.random() * ((max || 1) - from)
}

export function clamp(value: number, max: number, min?: unknown): number {
  const least = typeof min === 'number' && !Number.isNaN(min) ? min : 0
  if (value > max) return max
  return value < least ? least : value
}
