/** Colours of the drawn apps: light and dark end of a gradient. */
const colours: Record<string, [light: string, dark: string]> = {
  blue: ['#4da6ff', '#1473e0'],
  sky: ['#5cc6f2', '#2193d1'],
  teal: ['#3fd0be', '#0f9c8b'],
  green: ['#6fd08c', '#2f9e62'],
  orange: ['#ffc04d', '#f09a1a'],
  pink: ['#f58bb8', '#e0558f'],
  violet: ['#b78bf5', '#8a50dd'],
  indigo: ['#8b8ffa', '#5a5ff0'],
}

/**
 * All that the icon and the cover need to know of an app, so both always show the same glyph and
 * colour.
 */
export interface Drawing {
  /**
   * Must be a key of `colours`; the lookups don't check it, and an unknown one throws.
   */
  colour: string
  /** A path of lines on a field of 24 × 24. */
  glyph: string
}

/** What a website gets that a teacher has added. */
export const websiteDrawing: Drawing = {
  colour: 'blue',
  glyph: 'M12 4a8 8 0 1 0 0 16 8 8 0 0 0 0-16zM4 12h16M12 4c3 3 3 13 0 16M12 4c-3 3-3 13 0 16',
}

/**
 * Shared by all strokes. The round ends also turn the cover's almost empty lines, "h.01", into
 * visible dots.
 */
const line = 'fill="none" stroke-linecap="round" stroke-linejoin="round"'

/**
 * The frame of both pictures: it defines the gradient "g", which the shapes fill themselves with
 * by that id. Shapes use the inner field, while the shown size is double: an icon drawn on 64
 * appears at 128.
 */
function draw(width: number, height: number, { colour }: Drawing, shapes: string): string {
  const [light, dark] = colours[colour]!
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}">`
    + `<defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>${shapes}</svg>`
}

export function drawIcon(drawing: Drawing): string {
  // The glyph's field of 24 doubles to 48, and the shift by 8 leaves an equal margin on each side
  // of 64. The stroke grows along, from 1.7 to 3.4.
  return draw(64, 64, drawing, `<rect width="64" height="64" rx="18" fill="url(#g)"/>`
    + `<path transform="translate(8 8) scale(2)" d="${drawing.glyph}" ${line} stroke="#fff" stroke-width="1.7"/>`)
}

/** A window of the app, tilted on its colour. */
export function drawCover(drawing: Drawing): string {
  const [light, dark] = colours[drawing.colour]!
  // Shapes are painted in order, so the background comes first and the window covers it. The
  // window reaches down to 206 before tilting, beyond the height of 180, so its lower edge is cut
  // off. The glyph measures 24 × 2.25 = 54 and sits in the tile of 72 with 9 to spare around it.
  return draw(320, 180, drawing, `<path d="M0 0h320v180H0z" fill="${light}" fill-opacity=".24"/>`
    + `<circle cx="286" cy="12" r="74" fill="#fff" fill-opacity=".5"/><circle cx="18" cy="176" r="60" fill="#fff" fill-opacity=".45"/>`
    + `<g transform="rotate(-5 160 100)"><rect x="66" y="36" width="196" height="170" rx="14" fill="#fff"/>`
    + `<path d="M66 50a14 14 0 0 1 14-14h168a14 14 0 0 1 14 14v12H66z" fill="url(#g)"/>`
    + `<path d="M82 49h.01M94 49h.01M106 49h.01" ${line} stroke="#fff" stroke-width="6"/>`
    + `<rect x="82" y="78" width="72" height="72" rx="16" fill="${light}" fill-opacity=".2"/>`
    + `<path transform="translate(91 87) scale(2.25)" d="${drawing.glyph}" ${line} stroke="${dark}" stroke-width="1.7"/>`
    + `<path d="M172 90h70M172 112h52M172 134h62" ${line} stroke="${light}" stroke-opacity=".45" stroke-width="9"/></g>`)
}
