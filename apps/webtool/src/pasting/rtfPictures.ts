/** What a group of an RTF text is about: most groups hold no picture. */
interface Group {
  isPicture?: boolean
  /** A second form of the same picture, or one that isn't part of the text. */
  isLeftOut?: boolean
  type?: string
  hex?: string
}

const types: Record<string, string> = { pngblip: 'image/png', jpegblip: 'image/jpeg' }
const leftOut = /^(nonshppict|shprslt|listpicture|mmathPict|(header|footer)[lrf]?)$/
const token = /\\(?:([a-z]+)-?\d* ?|'[\da-f]{2}|.)|([{}])|([^\\{}]+)/gis

/**
 * The pictures of an RTF text in their order, each as a data address; one of a kind that browsers don't show is
 * undefined. Word processors put such a text beside the markup that they copy.
 */
export function readRtfPictures(rtf: string): (string | undefined)[] {
  const pictures: (string | undefined)[] = []
  const groups: Group[] = [{}]
  for (const [, word, brace, text] of rtf.matchAll(token)) {
    const group = groups.at(-1)!
    if (brace === '{') groups.push({ isLeftOut: group.isLeftOut })
    else if (brace) {
      if (group.isPicture && !group.isLeftOut) pictures.push(group.type && dataAddress(group.type, group.hex ?? ''))
      if (groups.length > 1) groups.pop()
    } else if (word === 'pict') group.isPicture = true
    else if (word && leftOut.test(word)) group.isLeftOut = true
    else if (word) group.type ??= types[word]
    else if (text && group.isPicture) group.hex = (group.hex ?? '') + text
  }
  return pictures
}

function dataAddress(type: string, hex: string): string {
  const digits = hex.replace(/[^\da-f]/gi, '')
  let bytes = ''
  for (let start = 0; start < digits.length; start += 2) bytes += String.fromCharCode(Number.parseInt(digits.slice(start, start + 2), 16))
  return `data:${type};base64,${btoa(bytes)}`
}
