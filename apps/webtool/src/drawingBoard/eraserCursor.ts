/** A half-transparent disc as wide as the eraser. */
export function eraserCursor(width: number): string {
  // The view box is twice as wide as the picture, so a radius of `width` units just reaches the
  // edges.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width}" viewBox="0 0 ${2 * width} ${2 * width}">`
    + `<circle cx="50%" cy="50%" r="${width}" fill="#c6c6c6" opacity="0.5"/></svg>`
  // The hot spot is the disc's centre; crosshair is the fallback.
  return `url("data:image/svg+xml;charset=utf-8,${encodeURIComponent(picture)}") ${width / 2} ${width / 2}, crosshair`
}
