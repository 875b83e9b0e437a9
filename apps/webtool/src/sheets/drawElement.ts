import type { CaptureContext, SnapdomPlugin } from '@zumer/snapdom'
import { addressOf, type Pictures, readPictures } from './pictures'

interface DrawingOptions {
  /** Pixels for each one of the page. */
  scale: number
  /** Read beforehand where several parts are drawn, or where somebody is asked about missing ones. */
  pictures?: Pictures
}

/** A picture of a part of the page, on white. */
export async function drawElement(element: HTMLElement, { scale, pictures }: DrawingOptions): Promise<HTMLCanvasElement> {
  const [{ snapdom }, { data }] = await Promise.all([import('@zumer/snapdom'), pictures ?? readPictures([element])])
  return snapdom.toCanvas(element, {
    scale,
    dpr: 1,
    backgroundColor: '#fff',
    // With a function here the library keeps no copy to draw the same element faster again: here each is drawn once.
    filter: () => true,
    plugins: [takePictures(data), keepStyles],
  })
}

const takePictures = (data: Pictures['data']): SnapdomPlugin => ({
  name: 'take-pictures',
  afterClone({ clone }: CaptureContext) {
    for (const picture of clone?.querySelectorAll('img') ?? []) {
      const read = data.get(addressOf(picture))
      if (read) picture.src = read
    }
  },
})

/** The teacher space puts the name of the embedded app before all rules of the app's styles, where no drawing has it. */
const keepStyles: SnapdomPlugin = {
  name: 'keep-styles',
  beforeRender(context: CaptureContext) {
    context.baseCSS = `/*scopecss-disable*/${context.baseCSS ?? ''}`
  },
}
