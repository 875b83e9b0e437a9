/** The fields of an inserted poem that this host reads. */
export interface InsertedPoem {
  title: string
  author: string
  dynasty: string
  kind: string
  foreword: string
  /** Lines, parted by CR LF. */
  content: string
}

const fontSize = 34
const lineHeight = 56
const smallSize = 22
const smallHeight = 36
const margin = 64
const longestLine = 20
const longestVerse = 28
const font = `KaiTi, STKaiti, 'Kaiti SC', 'AR PL UKai CN', 'Noto Serif CJK SC', SimSun, serif`

/** A poem as the whiteboard shows it: on a sheet of paper, under its title, with a red seal. */
export function drawPoem({ title, author, dynasty, kind, foreword, content }: InsertedPoem): string {
  // Blank lines at the end are dropped so that they add no height, and a bare LF parts lines as
  // well.
  const given = content.trimEnd().split(/\r?\n/)
  // A single line of more than 28 characters turns the whole poem into prose: aligned left and
  // broken by length alone.
  const isVerse = kind !== 'other' && given.every((line) => line.length <= longestVerse)
  const lines = given.flatMap((line) => wrap(line, longestLine, isVerse))
  // Counted in characters of 34 pixels, at least 8. The title is set at 44, about 1.3 times as
  // wide, so 10 title characters claim 13 places, or 442 pixels.
  const textWidth = Math.max(8, title.length * 1.3, ...lines.map((line) => line.length)) * fontSize
  // The place held back leaves room for the punctuation mark that `wrap` may add beyond its limit:
  // a width of 272 gives 12 - 1 = 11.
  const notes = foreword ? wrap(foreword, Math.floor(textWidth / smallSize) - 1, false) : []
  const width = textWidth + margin * 2
  const textTop = 190 + notes.length * smallHeight
  const height = textTop + lines.length * lineHeight + margin
  const [x, anchor] = isVerse ? [width / 2, 'middle'] : [margin, 'start']
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="${font}" fill="#2f2a24">
    <rect width="100%" height="100%" rx="10" fill="#fbf6ea"/>
    <rect x="14" y="14" width="${width - 28}" height="${height - 28}" rx="4" fill="none" stroke="#cdbb95" stroke-width="1.5"/>
    <text x="${width / 2}" y="92" font-size="44" font-weight="600" text-anchor="middle">${escapeXml(title)}</text>
    <text x="${width / 2}" y="136" font-size="24" fill="#7c6c52" text-anchor="middle">${escapeXml([dynasty, author].filter(Boolean).join(' · '))}</text>
    ${notes.map((line, index) => `<text x="${margin}" y="${180 + index * smallHeight}" font-size="${smallSize}" fill="#7c6c52">${escapeXml(line)}</text>`).join('')}
    ${lines.map((line, index) => `<text x="${x}" y="${textTop + 24 + index * lineHeight}" font-size="${fontSize}" text-anchor="${anchor}">${escapeXml(line)}</text>`).join('')}
    <g transform="translate(${width - 62} ${height - 62})">
      <rect width="32" height="32" rx="5" fill="#b5392f"/>
      <text x="16" y="24" font-size="22" fill="#fbf6ea" text-anchor="middle">${kind === 'other' ? '文' : '诗'}</text>
    </g>
  </svg>`
}

/** Verse breaks behind a clause; no line begins with a punctuation mark. */
function wrap(line: string, longest: number, atClause: boolean): string[] {
  if (line.length <= longest) return [line]
  // Finds the last clause mark among the first `longest` characters. With marks at 11 and 23 in a
  // line of 24, the cut falls at 12 and gives two halves. Without a mark, -1 + 1 = 0 lets the next
  // line decide.
  const clauseEnd = atClause ? line.slice(0, longest).search(/[，。？！；：][^，。？！；：]*$/) + 1 : 0
  // A mark just behind the limit is drawn up, so a piece can hold `longest` + 1 characters.
  const end = clauseEnd || (/[，。？！；：、”]/.test(line[longest]!) ? longest + 1 : longest)
  return end >= line.length ? [line] : [line.slice(0, end), ...wrap(line.slice(end), longest, atClause)]
}

function escapeXml(text: string): string {
  // One pass over the text, so the `&` of a fresh `&#60;` isn't escaped again.
  return text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)
}
