/**
 * Wraps a canvas context in simple drawing calls on a 640 × 354 field, and holds the helpers that
 * scenes use to move things. A caller scales the context first, then hands a Pen, the time and the
 * slider values to a scene's draw. The larger figures are built from line, shape, box and disc.
 * Motion comes from bounce and chance, which work out a place from the time alone, so a scene can
 * be drawn at any second without the frames before it.
 */
export const width = 640
export const height = 354

export const colours = {
  ink: '#1f2d3d', grey: '#c3ccd7', blue: '#1486fa', sky: '#8cc4ff', red: '#e0563a', orange: '#ff9a4d', yellow: '#ffc24d', green: '#3fbf8f', violet: '#8b6bf0', white: '#fff', water: '#a9d8f5', wood: '#b98252',
}

type Point = [x: number, y: number]

/** Draws on a field of 640 × 354, whatever the size of the picture. */
export class Pen {
  constructor(readonly context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D) {}

  ground(colour: string): void {
    this.box(0, 0, width, height, colour)
  }

  box(x: number, y: number, w: number, h: number, colour: string, radius = 0): void {
    this.context.fillStyle = colour
    this.context.beginPath()
    this.context.roundRect(x, y, w, h, radius)
    this.context.fill()
  }

  disc(x: number, y: number, radius: number, colour: string): void {
    this.context.fillStyle = colour
    this.context.beginPath()
    // arc throws on a negative radius, so a size that a scene computes below zero shrinks to
    // nothing here instead of stopping the drawing.
    this.context.arc(x, y, Math.max(0, radius), 0, 2 * Math.PI)
    this.context.fill()
  }

  ring(x: number, y: number, radius: number, colour: string, thickness = 3): void {
    this.context.strokeStyle = colour
    this.context.lineWidth = thickness
    this.context.beginPath()
    this.context.arc(x, y, Math.max(0, radius), 0, 2 * Math.PI)
    this.context.stroke()
  }

  line(points: Point[], colour: string, thickness = 3, dash: number[] = []): void {
    Object.assign(this.context, { strokeStyle: colour, lineWidth: thickness, lineCap: 'round', lineJoin: 'round' })
    this.context.setLineDash(dash)
    this.context.beginPath()
    // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
    for (const [x, y] of points) this.context.lineTo(x, y)
    this.context.stroke()
    // The dash pattern stays on the context, and ring never sets one, so a dashed line would leave
    // later rings dashed without this reset.
    this.context.setLineDash([])
  }

  shape(points: Point[], colour: string): void {
    this.context.fillStyle = colour
    this.context.beginPath()
    for (const [x, y] of points) this.context.lineTo(x, y)
    this.context.fill()
  }

  /** The graph of a function, from one x to another. */
  curve(from: number, to: number, yOf: (x: number) => number, colour: string, thickness = 3): void {
    // Samples lie 3 units apart and the count is rounded up, so the last one can pass `to` by less
    // than 3: from 180 to 460 gives 95 points, ending at 462.
    this.line(Array.from({ length: Math.ceil((to - from) / 3) + 1 }, (_, index): Point => [from + index * 3, yOf(from + index * 3)]), colour, thickness)
  }

  arrow(x: number, y: number, dx: number, dy: number, colour: string, thickness = 5): void {
    const length = Math.hypot(dx, dy)
    // Also keeps the division below from meeting a length of zero.
    if (length < 2) return
    const [ux, uy] = [dx / length, dy / length]
    const head = Math.min(length, 4 + thickness * 1.8)
    // The shaft ends at the base of the head, because its round cap would otherwise stick out past
    // the tip. With thickness 5 the head is 13 long, or the whole arrow if that is shorter.
    this.line([[x, y], [x + dx - ux * head, y + dy - uy * head]], colour, thickness)
    this.shape([[x + dx, y + dy], [x + dx - ux * head - uy * head * 0.6, y + dy - uy * head + ux * head * 0.6], [x + dx - ux * head + uy * head * 0.6, y + dy - uy * head - ux * head * 0.6]], colour)
  }

  write(text: string, x: number, y: number, size = 19, colour = colours.ink, align: CanvasTextAlign = 'center'): void {
    this.context.fillStyle = colour
    this.context.textAlign = align
    this.context.font = `600 ${size}px system-ui, 'Noto Sans CJK SC', sans-serif`
    this.context.fillText(text, x, y)
  }

  /** A coil between two points. */
  spring(x1: number, y1: number, x2: number, y2: number, colour = colours.ink, coils = 9): void {
    // With 9 coils the way is cut into 20 steps. The 19 inner points are pushed 13 units to
    // alternate sides, at right angles to the axis, and the outer steps run to the bare ends.
    const [dx, dy] = [(x2 - x1) / (coils * 2 + 2), (y2 - y1) / (coils * 2 + 2)]
    // Two equal ends would give 0 / 0, hence the 1.
    const length = Math.hypot(x2 - x1, y2 - y1) || 1
    const [sx, sy] = [-(y2 - y1) / length * 13, (x2 - x1) / length * 13]
    const points = Array.from({ length: coils * 2 + 1 }, (_, index): Point => {
      const side = index % 2 ? 1 : -1
      return [x1 + dx * (index + 1) + sx * side, y1 + dy * (index + 1) + sy * side]
    })
    this.line([[x1, y1], ...points, [x2, y2]], colour, 3)
  }

  /** A vessel with something in it, filled from the bottom. */
  beaker(x: number, y: number, w: number, h: number, level: number, colour: string): void {
    const filled = Math.min(1, Math.max(0, level)) * h
    this.box(x, y + h - filled, w, filled, colour)
    // The walls come after the filling, so their stroke stays visible over its edges.
    this.line([[x, y], [x, y + h], [x + w, y + h], [x + w, y]], colours.ink, 4)
  }

  lamp(x: number, y: number, brightness: number): void {
    const light = Math.min(1, Math.max(0, brightness))
    this.disc(x, y, 22 + light * 34, `rgba(255, 194, 77, ${light * 0.45})`)
    this.disc(x, y, 20, light > 0.02 ? `rgb(255, ${Math.round(226 - light * 20)}, ${Math.round(190 - light * 120)})` : '#e4e9ef')
    this.ring(x, y, 20, colours.ink)
    this.line([[x - 8, y + 5], [x - 4, y - 6], [x, y + 5], [x + 4, y - 6], [x + 8, y + 5]], colours.red, 2)
  }
}

/** One thing that can be moved: name, smallest, largest and first value, and its unit. */
export type Slider = [name: string, min: number, max: number, start: number, unit?: string]

export interface Scene {
  sliders: Slider[]
  /** `time` runs in seconds; then come the values of up to four sliders. */
  draw(pen: Pen, time: number, first: number, second: number, third: number, fourth: number): void
}

/** What flies between two walls and bounces off them. */
export function bounce(start: number, speed: number, time: number, room: number): number {
  // Folds the way onto a there-and-back trip of 2 × room. The second remainder is needed because %
  // keeps the sign: start 10, speed -30, time 4, room 100 gives -110, then 90. With speed 30 it is
  // 130, past the wall, so 200 - 130 = 70. The room must be above 0.
  const way = (((start + speed * time) % (2 * room)) + 2 * room) % (2 * room)
  return way < room ? way : 2 * room - way
}

/** A number from 0 to 1 that stays the same for a thing and a purpose. */
export function chance(thing: number, purpose = 0): number {
  const value = Math.sin(thing * 12.9898 + purpose * 78.233) * 43_758.5453
  return value - Math.floor(value)
}

/**
 * Takes fractions and negatives: 2.5 gives [0, 1, 2] and -1 gives an empty list, so scenes can
 * pass computed amounts directly.
 */
export const range = (count: number): number[] => Array.from({ length: Math.max(0, Math.round(count)) }, (_, index) => index)

/** Particles of a gas in a box. */
export function gas(pen: Pen, time: number, count: number, speed: number, [x, y, w, h]: [number, number, number, number], colourOf: (index: number) => string, radius = 6): void {
  for (const index of range(count)) {
    const direction = chance(index, 3) * 2 * Math.PI
    // Paces spread from 0.6 to 1.4 times the speed. As place is start plus pace × time, changing
    // the speed makes particles jump to new places.
    const pace = speed * (0.6 + 0.8 * chance(index, 4))
    pen.disc(
      x + radius + bounce(chance(index, 1) * w, Math.cos(direction) * pace, time, w - 2 * radius),
      y + radius + bounce(chance(index, 2) * h, Math.sin(direction) * pace, time, h - 2 * radius),
      radius,
      colourOf(index),
    )
  }
}
