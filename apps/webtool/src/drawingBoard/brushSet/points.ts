interface Vector {
  x: number
  y: number
}

/** The angle of the way from the other point to this one, from the y axis towards the x axis. */
export function angleBetween(this: Vector, other: Vector): number {
  return Math.atan2(this.x - other.x, this.y - other.y)
}

/** Scales the point, as a vector, to a length. */
export function normalize<Point extends Vector>(this: Point, length = 1): Point {
  const own = Math.hypot(this.x, this.y)
  if (own > 0) {
    this.x *= length / own
    this.y *= length / own
  }
  return this
}
