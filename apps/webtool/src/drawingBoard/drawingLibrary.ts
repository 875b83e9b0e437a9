import { BaseBrush, Canvas, FabricImage, Point, util } from 'fabric'
import { installBrushSet, type WithBrushSet } from './brushSet/installBrushSet'

const { copyCanvasElement } = util
const used = { BaseBrush, Canvas, FabricImage, Point, util: { copyCanvasElement } }

/** The part of the drawing library that is used here, with the brush set. Both load with the first screen that draws freely. */
export const library = used as unknown as WithBrushSet<typeof used>
installBrushSet(library)
