/*
 * Turns coordinates into texts relative to a drop point, and such texts back into numbers once
 * that point is known. Both directions share the same two prefixes, so a change to the written
 * form must be made in the patterns as well.
 */
import type { Point } from '../graphData'

/**
 * Templates keep coordinates relative to the place where they are dropped: "xOffer + 47", and 0 as the number.
 * The texts are read, never run.
 */
type Offer = 'xOffer' | 'yOffer'

export type Coordinate = number | string

export interface StoredPoint {
  x: Coordinate
  y: Coordinate
}

/**
 * Allows a sign and an exponent, since numbers are written as JavaScript prints them: "xOffer +
 * -3" or "yOffer + 1e-7".
 */
const number = String.raw`[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?`
const forms = {
  xOffer: new RegExp(`^xOffer \\+ (${number})$`, 'i'),
  yOffer: new RegExp(`^yOffer \\+ (${number})$`, 'i'),
  plain: new RegExp(`^${number}$`, 'i'),
}

export function writeCoordinate(offer: Offer, value: number): Coordinate {
  return value === 0 ? 0 : `${offer} + ${value}`
}

export function writePoint<Stored extends Point>(point: Stored): Omit<Stored, 'x' | 'y'> & StoredPoint {
  return { ...point, x: writeCoordinate('xOffer', point.x), y: writeCoordinate('yOffer', point.y) }
}

/**
 * With offset.x 100, "xOffer + 47" gives 147, while "12" or 12 stays 12. Anything else throws, a
 * missing coordinate included.
 */
export function readCoordinate(stored: unknown, offset: Point): number {
  if (typeof stored === 'number' && Number.isFinite(stored)) return stored
  if (typeof stored === 'string') {
    const x = forms.xOffer.exec(stored)
    if (x) return offset.x + Number(x[1])
    const y = forms.yOffer.exec(stored)
    if (y) return offset.y + Number(y[1])
    if (forms.plain.test(stored)) return Number(stored)
  }
  throw new Error('The template has a coordinate that cannot be read')
}

export function readPoint<Stored extends object>(stored: Stored, offset: Point): Omit<Stored, 'x' | 'y'> & Point {
  const { x, y } = stored as Partial<StoredPoint>
  return { ...stored, x: readCoordinate(x, offset), y: readCoordinate(y, offset) }
}
