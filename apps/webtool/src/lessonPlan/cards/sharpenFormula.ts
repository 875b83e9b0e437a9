import { logFailure } from '@teaching/failure-log'
import { painted } from '@teaching/painted'

/** Where a picture has colour, in its own pixels. */
interface Ink { left: number; top: number; width: number; height: number; color: string }

/** The page and the picture round each edge for themselves, and small Chinese letters come out taller. */
const toleratedPixels = 4

/** Around a drawing that is measured, in its own units. */
const room = 500

const sharpened = new Map<string, Promise<string | undefined>>()

/** Settles once no formula waits to be drawn sharp any more. */
export const whenSharp = (): Promise<unknown> => Promise.all(sharpened.values())

/**
 * The formula page's picture has one pixel for each of the page, which blurs on a large board and on paper. Drawn from its
 * source the formula takes the same place in any size; nothing where that would look different.
 */
export function sharpenFormula(picture: string, latex: string): Promise<string | undefined> {
  const key = `${latex} ${picture}`
  if (!sharpened.has(key)) {
    sharpened.set(key, draw(picture, latex).catch((error: unknown) => {
      logFailure('draw a formula sharp', error)
      return undefined
    }))
  }
  return sharpened.get(key)!
}

async function draw(picture: string, latex: string): Promise<string | undefined> {
  await painted()
  const [{ typesetInline }, image] = await Promise.all([import('../../ui/typesetInline'), load(picture)])
  const before = inkOf(image)
  if (!before) return undefined
  const drawing = await typesetInline(latex, false)
  if (!drawing) return undefined
  const box = drawing.viewBox.baseVal
  // Chinese letters reach out of the box that the typesetter reckons with.
  const [x, y, width, height] = [box.x - room, box.y - room, box.width + 2 * room, box.height + 2 * room]
  drawing.setAttribute('viewBox', [x, y, width, height].join(' '))
  const unitsPerPixel = 10
  drawing.removeAttribute('style')
  setSize(drawing, width / unitsPerPixel, height / unitsPerPixel)
  const after = inkOf(await load(addressOf(drawing)))
  if (!after) return undefined
  const scale = before.width / after.width
  if (Math.abs(after.height * scale - before.height) > toleratedPixels) return undefined
  const units = unitsPerPixel / scale
  drawing.setAttribute('viewBox', [
    x + after.left * unitsPerPixel - before.left * units,
    y + after.top * unitsPerPixel - before.top * units,
    image.naturalWidth * units,
    image.naturalHeight * units,
  ].join(' '))
  setSize(drawing, image.naturalWidth, image.naturalHeight)
  drawing.setAttribute('color', before.color)
  return addressOf(drawing)
}

function setSize(drawing: SVGSVGElement, width: number, height: number): void {
  drawing.setAttribute('width', String(width))
  drawing.setAttribute('height', String(height))
}

const addressOf = (drawing: SVGSVGElement) => `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(drawing))}`

async function load(address: string): Promise<HTMLImageElement> {
  const image = Object.assign(new Image(), { src: address })
  await image.decode()
  return image
}

function inkOf(image: HTMLImageElement): Ink | undefined {
  const { naturalWidth: width, naturalHeight: height } = image
  if (!width || !height) return undefined
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
  context.drawImage(image, 0, 0)
  const { data } = context.getImageData(0, 0, width, height)
  let [left, top, right, bottom, strongest] = [width, height, -1, -1, 0]
  for (let pixel = 0; pixel < width * height; pixel++) {
    const alpha = data[pixel * 4 + 3]!
    if (alpha < 64) continue
    const [x, y] = [pixel % width, Math.floor(pixel / width)]
    left = Math.min(left, x)
    right = Math.max(right, x)
    top = Math.min(top, y)
    bottom = Math.max(bottom, y)
    if (alpha > data[strongest * 4 + 3]!) strongest = pixel
  }
  if (right < left) return undefined
  const [red, green, blue] = data.subarray(strongest * 4)
  return { left, top, width: right - left + 1, height: bottom - top + 1, color: `rgb(${red}, ${green}, ${blue})` }
}
