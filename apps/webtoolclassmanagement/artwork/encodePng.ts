import { crc32, deflateSync } from 'node:zlib'

/** A square PNG with a palette, a quarter of the size of a full-colour one: flat drawings have few colours. */
export function encodePng(rgba: number[], sizePx: number): Buffer {
  // Coarser steps until all colours fit; only the soft edges of shapes lose any.
  for (let step = 4; ; step *= 2) {
    const palette = new Map<string, number>()
    const rows = Buffer.alloc((sizePx + 1) * sizePx)
    for (let pixel = 0; pixel < sizePx * sizePx; pixel++) {
      const colour = readColour(rgba, pixel * 4, step)
      if (!palette.has(colour)) palette.set(colour, palette.size)
      rows[pixel + Math.floor(pixel / sizePx) + 1] = palette.get(colour)!
    }
    if (palette.size > 256) continue
    const colours = [...palette.keys()].map((colour) => colour.split(',').map(Number))
    return Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1A\n', 'latin1'),
      chunk('IHDR', header(sizePx)),
      chunk('PLTE', Buffer.from(colours.flatMap(([red = 0, green = 0, blue = 0]) => [red, green, blue]))),
      chunk('tRNS', Buffer.from(colours.map(([, , , alpha = 255]) => alpha))),
      chunk('IDAT', deflateSync(rows, { level: 9 })),
      chunk('IEND', Buffer.alloc(0)),
    ])
  }
}

function readColour(rgba: number[], at: number, step: number): string {
  const [red = 0, green = 0, blue = 0, alpha = 0] = rgba.slice(at, at + 4)
  if (alpha < step) return '0,0,0,0'
  const coarse = (value: number) => Math.min(255, Math.round(value / step) * step)
  return [red, green, blue, alpha].map(coarse).join(',')
}

function header(sizePx: number): Buffer {
  const data = Buffer.alloc(13)
  data.writeUInt32BE(sizePx, 0)
  data.writeUInt32BE(sizePx, 4)
  data.set([8, 3], 8) // eight bits a pixel, by palette
  return data
}

function chunk(type: string, data: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const framed = Buffer.alloc(named.length + 8)
  framed.writeUInt32BE(data.length, 0)
  named.copy(framed, 4)
  framed.writeUInt32BE(crc32(named), named.length + 4)
  return framed
}
