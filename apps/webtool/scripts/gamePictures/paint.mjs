import { readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * Outlines of letters and notes, so that pictures look the same on every board. They come from the openly licensed
 * fonts Baloo 2, ZCOOL KuaiLe and Noto Music; 1000 units make one line of text.
 */
const glyphs = JSON.parse(readFileSync(join(import.meta.dirname, 'glyphs.json'), 'utf8'))

export const svg = (width, height, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>\n`

/** A line of text around `x`, standing on `y`. */
export function text(words, x, y, size, fill, attributes = '') {
  const scale = size / 1000
  const letters = [...words].map((letter) => glyphs.letters[letter])
  const width = letters.reduce((sum, letter) => sum + letter.width, 0)
  let left = 0
  const paths = letters.map((letter) => {
    const path = `<path transform="translate(${left})" d="${letter.path}"/>`
    left += letter.width
    return path
  })
  return `<g transform="translate(${round(x - (width * scale) / 2)} ${y}) scale(${scale})" fill="${fill}" ${attributes}>${paths.join('')}</g>`
}

const ink = '#1f3b5c'
/** Height of a space between two lines of the staff. */
const space = 24
const bottomLine = 134

/** A sign of the music font, whose spaces are 250 units high. */
const sign = (name, x, y) => `<path transform="translate(${round(x)} ${round(y)}) scale(${space / 250})" fill="${ink}" d="${glyphs.music[name]}"/>`

/**
 * A staff with treble clef and one note. `step` counts lines and spaces from the bottom line, 0, upwards; C4 is -2.
 * `beats` is 0.5, 1, 2, 3 or 4, the quarter note being one.
 */
export function staff(step, beats) {
  const lines = [0, 1, 2, 3, 4].map((line) => `M14 ${bottomLine - line * space}h292`).join('')
  const x = 190
  const y = bottomLine - (step * space) / 2
  const head = beats === 4 ? 'whole' : beats >= 2 ? 'half' : 'black'
  // The signs of the font lie in the lowest space, and begin 50 units right of their place.
  const headWidth = (beats === 4 ? 414 : 297) * (space / 250)
  const note = sign(head, x - headWidth / 2 - 50 * (space / 250), y + (134 * space) / 250)
  const ledger = step <= -2 ? `<path d="M${x - 26} ${y}h52" stroke="${ink}" stroke-width="3"/>` : ''
  // From the middle line on, stems hang down on the left.
  const up = step < 4
  const side = x + (up ? 1 : -1) * (headWidth / 2 - 1.5)
  const end = y - (up ? 1 : -1) * space * 3.5
  const stem = beats === 4 ? '' : `<path d="M${round(side)} ${round(y - (up ? 3 : -3))}V${round(end)}" stroke="${ink}" stroke-width="3.4"/>`
  const flag = beats === 0.5 ? sign('flag', side - 1, end + (1009 * space) / 250) : ''
  // A dot never lies on a line.
  const dot = beats === 3 ? `<circle cx="${round(x + headWidth / 2 + 13)}" cy="${round(step % 2 ? y : y - space / 2)}" r="5" fill="${ink}"/>` : ''
  return `<path d="${lines}" stroke="#8794a8" stroke-width="2.6"/>${sign('clef', 22, bottomLine)}${ledger}${note}${stem}${flag}${dot}`
}

export const round = (value) => Math.round(value * 10) / 10
