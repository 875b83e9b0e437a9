import { BaseBrush, Canvas, FabricImage, FabricObject, PencilBrush, Point, util } from 'fabric'
import { installBrushSet, type WithBrushSet } from './brushSet/installBrushSet'

const { copyCanvasElement } = util
const used = { BaseBrush, Canvas, FabricImage, FabricObject, PencilBrush, Point, util: { copyCanvasElement } }

/** The part of the drawing library that is used here, with the brush set. Both load with the first screen that draws freely. */
export const library = used as unknown as WithBrushSet<typeof used>
installBrushSet(library)

// Otherwise the eraser passes over everything.
Object.assign(library.FabricObject.ownDefaults, { erasable: true })
