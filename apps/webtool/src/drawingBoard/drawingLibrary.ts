import * as fabric from 'fabric'
import { installBrushSet, type WithBrushSet } from './brushSet/installBrushSet'

/** The drawing library with the brush set. Both load with the first screen that draws freely. */
export const library = { ...fabric, util: { ...fabric.util } } as unknown as WithBrushSet<typeof fabric>
installBrushSet(library)

// Otherwise the eraser passes over everything.
Object.assign(library.FabricObject.ownDefaults, { erasable: true })
