/*
 * Builds three.js geometries for simple solids whose colours live in their texture coordinates, so
 * that differently coloured parts can share one texture. The palette's key order gives each colour
 * a square field in that texture, and `fieldOf` works out which one. The exported builders create
 * a three.js geometry centred on the origin and hand it to `place`, which sizes, turns and moves
 * it and points its texture coordinates at the colour's field. Rods and arrows go through `place`
 * for the colour alone and are then turned and moved along their own direction.
 */
import {
  BoxGeometry, type BufferGeometry, CylinderGeometry, Euler, LatheGeometry, Matrix4, Quaternion, SphereGeometry, TorusGeometry, Vector2, Vector3,
} from 'three'

/**
 * Serves for positions, for turns in degrees and for scale factors; `box` alone reads its size as
 * lengths.
 */
export type Triple = [x: number, y: number, z: number]

/** One texture serves all coloured models: a field for each of these. */
export const palette = {
  white: '#f7f7f4', black: '#23262d', grey: '#9aa7b6', steel: '#cfd8e2', red: '#e0563a', orange: '#ff9a4d', yellow: '#ffc83d', green: '#46b26b',
  darkGreen: '#2c7f49', blue: '#1f86ea', glass: '#cfeaf7', water: '#7cc4ec', pink: '#f6a6b8', brown: '#a9713f', wood: '#d9a566', violet: '#8b6bf0',
}
/**
 * A new palette entry extends this type by itself, and its place in the object decides its field.
 */
export type Colour = keyof typeof palette

/**
 * Used for the rows too, so the grid is 4 by 4 and the 16 colours fill it. A 17th would land in
 * row 4 and get v = 1 - 4.5 / 4 = -0.125, outside the texture.
 */
const columns = 4
/**
 * The order of the keys is the order of the fields: moving a colour in the palette changes the
 * coordinates written into the models, so texture and models must come from the same order.
 */
const names = Object.keys(palette) as Colour[]

/** The fields of the texture, from the top left. */
export const fieldOf = (colour: Colour) => ({ column: names.indexOf(colour) % columns, row: Math.floor(names.indexOf(colour) / columns), columns })

/**
 * Changes the given geometry and returns that same object. The matrix scales first, then turns,
 * then moves, so `size` works along the solid's own axes and `at` is where its centre ends up.
 */
function place(geometry: BufferGeometry, colour: Colour | undefined, at: Triple, turn: Triple = [0, 0, 0], size: Triple = [1, 1, 1]): BufferGeometry {
  const degrees = turn.map((angle) => angle * Math.PI / 180) as Triple
  geometry.applyMatrix4(new Matrix4().compose(new Vector3(...at), new Quaternion().setFromEuler(new Euler(...degrees)), new Vector3(...size)))
  // Without a colour the geometry keeps the texture coordinates it was made with.
  if (!colour) return geometry
  const { column, row } = fieldOf(colour)
  const uv = geometry.getAttribute('uv')
  // All vertices get the middle of the field, far from its neighbours, so the whole part has one
  // flat colour. Rows count from the top but v from the bottom, hence the `1 -`. Orange is index
  // 5, so column 1 and row 1, which gives u = 1.5 / 4 = 0.375 and v = 1 - 0.375 = 0.625.
  for (let index = 0; index < uv.count; index++) uv.setXY(index, (column + 0.5) / columns, 1 - (row + 0.5) / columns)
  return geometry
}

// Models stand on the ground, look to the front (z) and are about 100 high.

export function ball(colour: Colour | undefined, radius: number, at: Triple, size?: Triple, turn?: Triple): BufferGeometry {
  // Larger balls get more segments, up to 30 around. Radius 5 gives 10.75, rounded to 11 around
  // and 8 from pole to pole. Mind that `size` comes before `turn` here, while `place` takes them
  // the other way round.
  const fine = Math.round(Math.min(30, 7 + radius * 0.75))
  return place(new SphereGeometry(radius, fine, Math.round(fine * 0.7)), colour, at, turn, size)
}

/**
 * The size goes into the geometry itself and not into the scale, so it holds full edge lengths: a
 * height of 6 at y = 3 reaches from 0 to 6.
 */
export const box = (colour: Colour, size: Triple, at: Triple, turn?: Triple) => place(new BoxGeometry(...size), colour, at, turn)

/**
 * `at` is the middle of the height: a height of 34 at y = 28 spans 11 to 45. A radius of 0 at one
 * end makes a cone. The wider end decides the number of sides, 8 plus the radius and at most 28.
 */
export const cylinder = (colour: Colour, top: number, bottom: number, height: number, at: Triple, turn?: Triple) =>
  place(new CylinderGeometry(top, bottom, height, Math.round(Math.min(28, 8 + Math.max(top, bottom)))), colour, at, turn)

/** `arc` is the part of the ring that is there, in degrees. */
export const ring = (colour: Colour, radius: number, thickness: number, at: Triple, turn?: Triple, arc = 360) =>
  place(new TorusGeometry(radius, thickness, 8, Math.ceil(arc / 12), arc * Math.PI / 180), colour, at, turn)

/** Turned on the lathe: radius and height of the outline, from the bottom up. */
export const turned = (colour: Colour, outline: [radius: number, height: number][], at: Triple) =>
  place(new LatheGeometry(outline.map(([x, y]) => new Vector2(x, y)), 28), colour, at)

/**
 * Both ends are given instead of a centre and a turn; the length, the direction and the middle
 * follow from them.
 */
export function rod(colour: Colour, thickness: number, from: Triple, to: Triple): BufferGeometry {
  const [start, end] = [new Vector3(...from), new Vector3(...to)]
  const way = end.clone().sub(start)
  const geometry = place(new CylinderGeometry(thickness, thickness, way.length(), 10), colour, [0, 0, 0])
  // A cylinder is made standing along y, so the turn that takes y to the rod's direction lays it
  // right. It must come before the move, as it turns about the origin.
  geometry.applyQuaternion(new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), way.clone().normalize()))
  // `start.add(end)` overwrites `start`, which is fine because `way` was already taken from it.
  // Half the sum is the middle, where the centred cylinder belongs.
  return geometry.translate(...start.add(end).multiplyScalar(0.5).toArray())
}

/** A pointed rod. */
export function arrow(colour: Colour, from: Triple, to: Triple): BufferGeometry[] {
  const [start, end] = [new Vector3(...from), new Vector3(...to)]
  const direction = end.clone().sub(start).normalize()
  // The rod stops 11 before the end and leaves that stretch to the head.
  const neck = end.clone().sub(direction.clone().multiplyScalar(11))
  const head = place(new CylinderGeometry(0, 4.5, 12, 12), colour, [0, 0, 0])
  // The head is 12 long and its centre lies 5 beyond the neck, so it reaches from 1 before the
  // neck, overlapping the rod, to 11 after it, exactly at `to`. Multiplying changes `direction`
  // itself, so this has to remain its last use.
  head.applyQuaternion(new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), direction)).translate(...neck.clone().add(direction.multiplyScalar(5)).toArray())
  return [rod(colour, 1.7, from, neck.toArray()), head]
}
