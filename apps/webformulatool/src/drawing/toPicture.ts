import { logFailure } from '@teaching/failure-log'

/** Takes a picture of an SVG as it is now, in its own size, and hands it over as a PNG data URL when it is ready. */
export function toPicture(svg: SVGSVGElement, callback: (dataUrl: string) => void): void {
  const picture = new Image()
  picture.addEventListener('load', () => {
    const canvas = document.createElement('canvas')
    canvas.width = picture.naturalWidth
    canvas.height = picture.naturalHeight
    canvas.getContext('2d')!.drawImage(picture, 0, 0)
    callback(canvas.toDataURL('image/png'))
  })
  picture.addEventListener('error', () => logFailure('draw the formula as a picture', 'the SVG does not load'))
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(new XMLSerializer().serializeToString(svg))}`
}
