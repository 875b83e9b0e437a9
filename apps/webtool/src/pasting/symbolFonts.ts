import { textsOf } from './textsOf'

/** Each letter is followed by the sign that the font draws for it. */
const fonts: Record<string, string> = {
  'wingdings': 'J☺L☹F☞l●n■o□q❑u◆v❖§▪¨□«★Ø➢ß←à→á↑â↓è➔ð⇨û✗ü✓ý☒þ☑',
  'wingdings 2': 'O✗P✓R☑S☒T☒£□',
  'symbol': 'aαbβcχdδeεfφgγhηiιjϕkκlλmμnνoοpπqθrρsσtτuυwωxξyψzζDΔFΦGΓLΛPΠQΘSΣWΩXΞYΨ@≅\\∴^⊥~∼¢′£≤¥∞¬←®→³≥´×¸÷¹≠º≡»≈Æ∅Ç∩È∪Ì⊂Í⊆Î∈Ð∠Ö√Û⇔Þ⇒',
}
const signs = Object.fromEntries(Object.entries(fonts).map(([font, pairs]) => [font, new Map(pairs.match(/../gu)!.map((pair) => [pair[0]!, pair[1]!]))]))

const fontOf = (element: Element | null | undefined) =>
  /(?:^|[;\s])(?:mso-symbol-)?font-family:\s*["']?(wingdings 2|wingdings|symbol)["']?\s*(?:[;,]|$)/i.exec(element?.getAttribute('style') ?? '')?.[1]!.toLowerCase()

/** The letters may also stand in an area of their own. */
function signOf(letter: string, font: string): string {
  const code = letter.charCodeAt(0)
  return signs[font]!.get(code >> 8 === 0xF0 ? String.fromCharCode(code & 0xFF) : letter) ?? letter
}

/** Word draws arrows, ticks and boxes with letters of fonts that texts elsewhere don't have: its "→" would be an "à". */
export function readSymbolFonts(root: HTMLElement): void {
  for (const text of textsOf(root)) {
    const font = fontOf(text.parentElement?.closest('[style*="font-family"]'))
    if (font) text.data = text.data.replace(/\S/g, (letter) => signOf(letter, font))
  }
}
