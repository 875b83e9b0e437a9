/*
 * Draws a picture of scattered coloured shapes with an icon of the one to click, and decides
 * whether a click has met it. The layout is random, so hits needs the very x and y that
 * drawCaptcha returned with the picture, in the picture's own pixels.
 */
import { randomInt } from 'node:crypto'

export const captchaWidth = 352
export const captchaHeight = 240

/** Shapes in a box of 100 by 100. */
const shapes = [
  'M50 6a44 44 0 1 0 .1 0z',
  'M12 12h76v76H12z',
  'M50 8L94 88H6z',
  'M50 4l13 31 34 3-26 22 8 33-29-18-29 18 8-33L3 38l34-3z',
  'M36 8h28v28h28v28H64v28H36V64H8V36h28z',
  'M50 92C20 68 6 50 6 32a22 22 0 0 1 44-6 22 22 0 0 1 44 6c0 18-14 36-44 60z',
  'M62 8a44 44 0 1 0 30 60A38 38 0 0 1 62 8z',
]
const colors = ['#e5484d', '#f08c00', '#2f9e44', '#1c7ed6', '#7048e8', '#d6336c', '#0c8599']
const size = 62

export interface Captcha {
  picture: string
  targetIcon: string
  /** Centre of the shape to click. */
  x: number
  y: number
}

/** Six shapes that a person tells apart at once, of which one is to be clicked. */
export function drawCaptcha(): Captcha {
  const chosen = shuffle(shapes).slice(0, 6)
  const tints = shuffle(colors)
  // Two rows of three, each centre moved by up to 16 either way: index 4 starts from 176, 178.
  // Neighbours stay at least 84 apart, so their click circles of radius 31 never overlap.
  const drawn = chosen.map((path, index) => ({
    path,
    color: tints[index]!,
    x: 60 + (index % 3) * 116 + randomInt(-16, 17),
    y: 62 + Math.floor(index / 3) * 116 + randomInt(-16, 17),
  }))
  const waves = [0, 1, 2, 3, 4].map((row) => {
    const y = 24 + row * 48 + randomInt(-10, 11)
    return `<path d="M-10 ${y}q47-${randomInt(10, 34)} 93 0t93 0 93 0 93 0" fill="none" stroke="#c5d6e8" stroke-width="3"/>`
  })
  // Transforms apply from right to left: the box is first centred on 0 0, so turning and scaling
  // leave x and y as the shape's centre.
  const figures = drawn.map(({ path, color, x, y }) =>
    `<path transform="translate(${x} ${y}) rotate(${randomInt(-14, 15)}) scale(${size / 100}) translate(-50 -50)" d="${path}" fill="${color}" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`)
  const target = drawn[randomInt(drawn.length)]!
  return {
    picture: svg(captchaWidth, captchaHeight, `<rect width="100%" height="100%" fill="#e7eff7"/>${waves.join('')}${figures.join('')}`),
    targetIcon: svg(100, 100, `<path d="${target.path}" fill="${target.color}"/>`),
    x: target.x,
    y: target.y,
  }
}

/**
 * The edge counts as a hit; a click 9 right and 9 up is about 12.7 away and counts too.
 */
export function hits({ x, y }: Pick<Captcha, 'x' | 'y'>, clickX: number, clickY: number): boolean {
  return Math.hypot(clickX - x, clickY - y) <= size / 2
}

export function svg(width: number, height: number, content: string, viewBox = `0 0 ${width} ${height}`): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`
}

/**
 * Sorts a mapped copy by random keys, so the shared shapes and colours keep their order.
 */
function shuffle<Item>(items: Item[]): Item[] {
  return items.map((item) => ({ item, order: randomInt(1 << 20) })).sort((one, other) => one.order - other.order).map(({ item }) => item)
}
