import { Pen, width } from './Pen.ts'
import { scenes } from './scenes/index.ts'

/** On a small picture only large letters can be read. */
class PicturePen extends Pen {
  override write(...[text, x, y, size = 0, colour, align]: Parameters<Pen['write']>): void {
    if (size > 23) super.write(text, x, y, size, colour, align)
  }
}

/** Every scene as it stands some seconds after its start, as PNG. */
export function drawPictures(size: { width: number; height: number }, second: number): Record<string, string> {
  return Object.fromEntries(Object.entries(scenes).map(([name, { sliders, draw }]) => {
    const canvas = Object.assign(document.createElement('canvas'), size)
    const context = canvas.getContext('2d')!
    context.scale(size.width / width, size.width / width)
    const [first = 0, next = 0, third = 0, fourth = 0] = sliders.map(([, , , start]) => start)
    draw(new PicturePen(context), second, first, next, third, fourth)
    return [name, canvas.toDataURL('image/png')]
  }))
}
