/*
 * Paints the surface maps of planets on a canvas and builds the bodies that wear them. A map is as
 * wide as the full turn of the globe and as high as the way from pole to pole. `bands`, `spots`
 * and `land` are painters or make them, and `inTurn` stacks them into one, so a planet in the
 * table is just a composed painter and perhaps a ring. `planetParts` makes a sphere, and for a
 * ringed planet two flat rings that take their colours from the same map.
 */
import { type BufferGeometry, RingGeometry, SphereGeometry } from 'three'
import { chance } from '../pages/simulation/Pen.ts'

export interface Planet {
  /**
   * Fills the whole map; positions are worked out from `width` and `height`, so the proportions of
   * bands and land don't depend on the canvas size.
   */
  paint(context: CanvasRenderingContext2D, width: number, height: number): void
  /**
   * Left out means no ring.
   */
  hasRing?: boolean
}

type Paint = Planet['paint']

/** From pole to pole. */
function bands(...colours: string[]): Paint {
  return (context, width, height) => {
    const gradient = context.createLinearGradient(0, 0, 0, height)
    // Spreads the colours evenly: five of them stand at 0, 0.25, 0.5, 0.75 and 1. With a single
    // colour the `Math.max` turns 0 / 0 into 0 / 1, as `addColorStop` throws on NaN.
    colours.forEach((colour, index) => gradient.addColorStop(index / Math.max(1, colours.length - 1), colour))
    context.fillStyle = gradient
    context.fillRect(0, 0, width, height)
  }
}

/** Round spots of all sizes, wider towards the poles as the map is there. */
function spots(count: number, colours: string[], largest: number): Paint {
  return (context, width, height) => {
    for (let index = 0; index < count; index++) {
      // The cube favours small spots when the value lies between 0 and 1: with 0.5 and a `largest`
      // of 27 the radius is 3 + 0.125 * 27 = 6.375, not half the range.
      const radius = 3 + chance(index) ** 3 * largest
      const [x, y] = [chance(index, 1) * width, chance(index, 2) * height]
      context.fillStyle = colours[index % colours.length]!
      // The left and right edges meet on the globe. Painting the spot again one width to either
      // side lets one that is cut off at an edge go on at the other, so no seam shows.
      for (const lap of [-width, 0, width]) {
        context.beginPath()
        // The globe squeezes the map's rows together towards the poles, so the spot is widened by
        // the inverse. At a sixth of the height the sine is 0.5 and the spot is twice as wide as
        // high; the 0.25 stops this at four times and avoids dividing by zero at the very edge.
        context.ellipse(x + lap, y, radius / Math.max(0.25, Math.sin(Math.PI * y / height)), radius, 0, 0, 2 * Math.PI)
        context.fill()
      }
    }
  }
}

/**
 * Later painters cover earlier ones, so the one that fills the ground, such as `bands`, has to
 * come first.
 */
const inTurn = (...steps: Paint[]): Paint => (...field) => steps.forEach((step) => step(...field))

/** Outlines of the continents, by longitude and latitude. */
const continents = [
  [[-165, 65], [-130, 70], [-95, 72], [-80, 62], [-60, 52], [-70, 43], [-81, 28], [-97, 26], [-88, 16], [-79, 8], [-105, 20], [-124, 40], [-135, 58]],
  [[-80, 8], [-60, 10], [-36, -6], [-40, -22], [-58, -38], [-68, -54], [-75, -48], [-71, -18], [-81, -4]],
  [[-16, 15], [-8, 35], [10, 37], [33, 31], [43, 12], [51, 11], [40, -5], [35, -24], [19, -35], [12, -16], [9, 4], [-8, 5]],
  [[-10, 37], [-2, 48], [8, 56], [6, 62], [25, 71], [70, 74], [105, 77], [170, 68], [160, 58], [140, 50], [127, 38], [121, 28], [106, 10], [98, 12], [90, 22], [78, 8], [70, 22], [56, 25], [44, 13], [36, 33], [26, 38], [14, 40]],
  [[114, -22], [131, -12], [142, -11], [153, -27], [146, -39], [131, -32], [115, -34]],
  [[-55, 60], [-22, 70], [-30, 83], [-60, 81]],
  [[-180, -72], [-60, -66], [0, -70], [120, -67], [180, -74], [180, -90], [-180, -90]],
]

/**
 * Depends on the order of `continents`, since the colour is chosen by index.
 */
const land: Paint = (context, width, height) => continents.forEach((outline, index) => {
  // Indices 5 and 6, Greenland and Antarctica, are icy white, index 2, Africa, is sandy, and the
  // others are green. A new outline put in between would shift these colours.
  context.fillStyle = index > 4 ? '#f4f8fb' : index === 2 ? '#c9b46a' : '#58a85a'
  context.beginPath()
  // On a fresh path the first `lineTo` merely sets the starting point, and `fill` closes the
  // outline. Latitude is turned over because y grows downwards: [-165, 65] lands at 15 / 360 of
  // the width and 25 / 180 of the height.
  for (const [x = 0, y = 0] of outline) context.lineTo((x + 180) / 360 * width, (90 - y) / 180 * height)
  context.fill()
})

/** By the names of their folders. */
export const planets: Record<string, Planet> = {
  '0001_Planet_DQ_N_F_M': { paint: inTurn(bands('#dff1fb', '#2f86d6', '#1d6fc4', '#2f86d6', '#eaf6fc'), land) },
  '0002_Planet_YQ_N_F_M': { paint: inTurn(bands('#c9c9c6'), spots(150, ['#b3b3b0', '#d8d8d5', '#a2a2a0'], 27)) },
  '0003_Planet_HX_N_F_M': { paint: inTurn(bands('#f3ded2', '#d0704a', '#c05a35', '#cf6d47', '#f0d8ca'), spots(90, ['#b14f2d', '#da8560', '#a64726'], 30)) },
  '0004_Planet_TY_N_F_M': { paint: inTurn(bands('#ffae1f', '#ffcb3d', '#ffb52b'), spots(160, ['#ffd85c', '#ff9d1f', '#ffe58a'], 22)) },
  '0005_Planet_TX_N_F_M': { paint: bands('#cdb58a', '#e6d3a8', '#d2b98c', '#f0e0bb', '#c9ab7c', '#ead8b0', '#d6bd90', '#c4a574'), hasRing: true },
}

/** Its texture goes round; the ring shows the stripes once more. */
export function planetParts({ hasRing }: Planet): BufferGeometry[] {
  // Centred on the origin with a radius of 50, so the planet is 100 high but reaches below zero.
  const parts: BufferGeometry[] = [new SphereGeometry(50, 48, 32)]
  if (!hasRing) return parts
  // A ring's face shows from one side only. Two lie in the same place, the first turned to look up
  // and the second down, and both are tilted alike.
  for (const side of [-1, 1]) {
    const ring = new RingGeometry(66, 104, 64, 1)
    const [uv, position] = [ring.getAttribute('uv'), ring.getAttribute('position')]
    // Replaces the flat coordinates by the distance from the centre: 66 gives v = 0, 85 gives 0.5
    // and 104 gives 1. With u fixed, the ring crosses the map from pole to pole along one column.
    // The 38 is 104 - 66, so these numbers must change together with the ring's radii.
    for (let index = 0; index < uv.count; index++) uv.setXY(index, 0.5, (Math.hypot(position.getX(index), position.getY(index)) - 66) / 38)
    // Each side is seen from where it looks to.
    parts.push(ring.rotateX(side * Math.PI / 2).rotateZ(0.3))
  }
  // The sphere comes first; the rings, if there are some, follow it.
  return parts
}
