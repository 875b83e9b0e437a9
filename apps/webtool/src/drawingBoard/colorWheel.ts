export type Rgb = [red: number, green: number, blue: number]

export interface Place {
  x: number
  y: number
}

/** In units of the wheel's drawing surface. */
export const wheel = { size: 82, radius: 40, center: { x: 41, y: 41 }, knobRadius: 20, knobDistance: 20 }

/** The knob stays on its circle around the wheel's centre, in the pointer's direction. */
export function placeKnob({ x, y }: Place, knob: Place): Place {
  const [across, down] = [x - wheel.center.x, y - wheel.center.y]
  const distance = Math.hypot(across, down)
  if (!distance) return knob
  const scale = wheel.knobDistance / distance
  return { x: wheel.center.x + across * scale, y: wheel.center.y + down * scale }
}

/** The knob's angle to the horizontal, in whole degrees from 0 to 90. */
export function knobAngle({ x, y }: Place): number {
  return Math.abs(Math.round((Math.atan((wheel.center.y - y) / (wheel.center.x - x)) * 180) / Math.PI))
}

/** Counted against the clock from the upper right; 0 on an axis. */
export function isQuadrant({ x, y }: Place): 0 | 1 | 2 | 3 | 4 {
  const [across, up] = [x - wheel.center.x, wheel.center.y - y]
  if (!across || !up) return 0
  if (up > 0) return across > 0 ? 1 : 2
  return across < 0 ? 3 : 4
}

/** Whether the knob has turned clockwise since it stood at another angle. */
export function isRotaDirection(knob: Place, angle: number, smallDeg: number): boolean {
  const quadrant = isQuadrant(knob)
  if (!quadrant) return false
  return quadrant % 2 ? angle <= smallDeg : angle > smallDeg
}

/** A small step of a colour towards another. */
export function blend(color: Rgb, target: Rgb): Rgb {
  return color.map((value, channel) => {
    const difference = target[channel]! - value
    return Math.abs(difference) < 2 ? target[channel]! : value + 2 * Math.sign(difference)
  }) as Rgb
}

export function toHex(color: readonly number[]): string {
  return `#${color.map((value) => value.toString(16).padStart(2, '0')).join('')}`
}

export function toRgb(hex: string): Rgb {
  return [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16)) as Rgb
}
