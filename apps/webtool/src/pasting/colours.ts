/*
 * Reduces inline colours to those that count as chosen and sets them on spans right around the
 * text. For each text that isn't blank, the nearest ancestors with a visible ink and ground are
 * looked up and judged together, since light ink depends on the dark ground behind it. Colours
 * that look like the page's own are dropped.
 */
import { textsOf } from './textsOf'

type Colour = [red: number, green: number, blue: number]

const names: Record<string, Colour> = { black: [0, 0, 0], windowtext: [0, 0, 0], white: [255, 255, 255], window: [255, 255, 255] }
const unseen = /^(|inherit|initial|unset|transparent|currentcolor|rgba\(.*, 0\))$/i

function readColour(value: string): Colour | undefined {
  const [red = 0, green = 0, blue = 0] = value.match(/[\d.]+/g)?.map(Number) ?? []
  // A name that isn't listed, such as red, gives undefined: it then counts as chosen, and as
  // neither dark nor light.
  return value.startsWith('rgb') ? [red, green, blue] : names[value]
}

const isGrey = (colour: Colour) => Math.max(...colour) - Math.min(...colour) < 24
const brightness = ([red, green, blue]: Colour) => (red * 0.3 + green * 0.59 + blue * 0.11) / 255

/** Black, white, and the greys and links that browsers copy with the looks of their page: nobody has chosen these. */
function isOfPage({ element, colour }: Found): boolean {
  if (element.localName === 'a') return true
  const isPiece = element.matches('span,font,mark') && !element.style.orphans
  // Grey rgb(128, 128, 128) is dropped on a paragraph but stays on a span without orphans, where
  // only the extremes 0 and 1 go.
  return Boolean(colour && isGrey(colour) && (!isPiece || [0, 1].includes(brightness(colour))))
}

interface Found { element: HTMLElement; value: string; colour?: Colour }

function find(text: Text, name: 'color' | 'backgroundColor'): Found | undefined {
  for (let element = text.parentElement; element; element = element.parentElement) {
    const value = element.style[name]
    if (!unseen.test(value)) return { element, value, colour: readColour(value) }
  }
  return undefined
}

function looksOf(text: Text): { color: string; backgroundColor: string } {
  const ink = find(text, 'color')
  const ground = find(text, 'backgroundColor')
  const isCells = ground?.element.matches('td,th')
  const hasGround = ground && (isCells || !(isOfPage(ground) || ground.element.matches('table,thead,tbody,tr')))
  const isOnDark = ground?.colour && brightness(ground.colour) < 0.5
  const isLight = ink?.colour && brightness(ink.colour) > 0.6
  // Light letters can't be read when their ground stays behind.
  const hasInk = ink && (isOnDark && isLight ? hasGround : !isOfPage(ink))
  // The ground of a cell counts for the ink but isn't handed to the span, as the cell keeps it.
  return { color: hasInk ? ink.value : '', backgroundColor: hasGround && !isCells ? ground.value : '' }
}

/** Puts colours onto the pieces of text that have them, whatever element they come from. Cells keep their own ground. */
export function readColours(root: HTMLElement): void {
  // All looks are read before the styles are cleared below, since a text may get its colour from a
  // distant ancestor.
  const texts = textsOf(root).filter(({ data }) => data.trim()).map((text) => ({ text, looks: looksOf(text) }))
  for (const { style, localName } of root.querySelectorAll<HTMLElement>('[style]')) {
    style.color = ''
    if (!/^t[dh]$/.test(localName)) style.backgroundColor = ''
  }
  for (const { text, looks } of texts) {
    if (!looks.color && !looks.backgroundColor) continue
    const piece = root.ownerDocument.createElement('span')
    Object.assign(piece.style, looks)
    // The span takes the place first: once moved into it, the text would have no place left to
    // give.
    text.replaceWith(piece)
    piece.append(text)
  }
}
