import { round, staff, text } from './paint.mjs'

const middle = 160

/** The note of the lengths, sol, in both notations. Its number is none of the beats. */
const sol = { digit: '5', step: 2 }

/** The four forms of a note length, each drawn for a number of beats. */
export const lengthForms = [
  (beats) => number(beats) + text('拍', 206, 119, 74, '#5b6573'),
  beatBar,
  (beats) => staff(sol.step, beats),
  numberedLength,
]

export const syllables = ['do', 're', 'mi', 'fa', 'sol', 'la', 'si']

/** The four forms of a note, counted from C4, 0. */
export const pitchPictures = (index) => ({
  [`vl_yinchang_a${index + 1}1`]: text(String(index + 1), middle, 136, 150, '#b64a06'),
  [`vl_yinchang_a${index + 1}2`]: piano(index),
  [`vl_yingao_a3${index + 1}`]: text(syllables[index], middle, 132, 132, '#5b3bd0'),
  [`vl_yingao_a4${index + 1}`]: staff(index - 2, 1),
})

function number(beats) {
  const color = '#0a57ab'
  if (beats !== 0.5) return text(String(beats), 122, 134, 146, color)
  return `${text('1', 122, 82, 88, color)}<path d="M94 92h56" stroke="${color}" stroke-width="8" stroke-linecap="round"/>${text('2', 122, 158, 88, color)}`
}

/** How long the note sounds over four beats, which the class claps. */
function beatBar(beats) {
  const beat = 68
  const left = middle - 2 * beat
  const cells = [0, 1, 2, 3].map((index) => {
    const x = left + index * beat
    return `<rect x="${x}" y="42" width="${beat}" height="72" fill="${index % 2 ? '#f3f9ff' : '#e5f2ff'}" stroke="#84b7ec" stroke-width="3"/><path d="M${x + 4} 126l11 18h-22Z" fill="#84b7ec"/>`
  })
  return `${cells.join('')}<rect x="${left + 2}" y="52" width="${beats * beat - 4}" height="52" rx="12" fill="#ff7a62"/>`
}

/** A line below halves the digit, each dash adds a beat. */
function numberedLength(beats) {
  const color = '#b64a06'
  const step = 62
  const first = middle - (Math.max(beats, 1) - 1) * (step / 2)
  const dashes = Array.from({ length: Math.ceil(beats) - 1 }, (_, index) => `M${round(first + (index + 1) * step - 12)} 92h34`)
  const line = beats === 0.5 ? [`M${first - 30} 148h60`] : []
  const strokes = [...dashes, ...line].join('')
  return text(sol.digit, first, 130, 118, color) + (strokes && `<path d="${strokes}" stroke="${color}" stroke-width="10" stroke-linecap="round"/>`)
}

/** One octave from C to B with a marked key. */
function piano(marked) {
  const key = 40
  const left = middle - 3.5 * key
  const whites = Array.from({ length: 7 }, (_, index) =>
    `<rect x="${left + index * key}" y="22" width="${key}" height="136" rx="5" fill="${index === marked ? '#ffc94d' : '#fff'}" stroke="#5b6573" stroke-width="3"/>`)
  const blacks = [1, 2, 4, 5, 6].map((index) => `<rect x="${left + index * key - 12}" y="22" width="24" height="82" rx="4" fill="#1f3b5c"/>`)
  return `${whites.join('')}${blacks.join('')}<circle cx="${left + (marked + 0.5) * key}" cy="132" r="11" fill="#d9480f"/>`
}
