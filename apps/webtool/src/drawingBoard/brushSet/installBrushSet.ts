import { CircleBrush } from './CircleBrush'
import { convertToImg } from './convertToImg'
import { InkBrush } from './InkBrush'
import { MarkerBrush } from './MarkerBrush'
import { angleBetween, normalize } from './points'
import { ShadedBrush } from './ShadedBrush'
import { Stroke } from './Stroke'
import { clamp, colorValues, getRandom, trimCanvas } from './utilities'

const brushes = { Stroke, InkBrush, MarkerBrush, ShadedBrush, CircleBrush }
const utilities = { trimCanvas, colorValues, getRandom, clamp }

/** What the brush set extends of the drawing library. */
interface DrawingNamespace {
  util: object
  Point: { prototype: object }
  BaseBrush: { prototype: object }
}

export type WithBrushSet<Library extends DrawingNamespace> =
  Omit<Library, keyof typeof brushes | 'util'> & typeof brushes & { util: Library['util'] & typeof utilities }

/** Adds the brushes and what they are made of to the drawing library's namespace. */
export function installBrushSet(library: DrawingNamespace): void {
  Object.assign(library.util, utilities)
  Object.assign(library.Point.prototype, { angleBetween, normalize })
  Object.assign(library.BaseBrush.prototype, { convertToImg })
  Object.assign(library, brushes)
}
