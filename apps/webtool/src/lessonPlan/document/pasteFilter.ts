/** What pasted text keeps of its looks: sizes, families and heights that the toolbar offers too. */

export const fontSizes = ['12px', '13px', '14px', '15px', '16px', '19px', '22px', '24px', '29px', '32px', '40px', '48px']

/**
 * The order decides ties: filterFontFamily takes the first stack that contains a pasted name, so
 * SimHei gets the microsoftYaHei stack, which lists it too, and not simHei.
 */
export const fontFamilies: Record<string, string> = {
  default: '',
  arial: 'Arial',
  comicSansMS: '"Comic Sans MS"',
  courierNew: '"Courier New"',
  georgia: 'Georgia',
  helvetica: 'Helvetica',
  impact: 'Impact',
  timesNewRoman: '"Times New Roman"',
  trebuchetMS: '"Trebuchet MS"',
  verdana: 'Verdana',
  fangSong: 'FangSong, 仿宋, FZFangSong-Z02S, STFangsong, fangsong',
  stFangsong: 'STFangsong, 华文仿宋, FangSong, FZFangSong-Z02S, fangsong',
  stSong: 'STSong, 华文宋体, SimSun, "Songti SC", NSimSun, serif',
  stKaiti: 'STKaiti, 华文楷体, KaiTi, "Kaiti SC", cursive',
  simSun: 'SimSun, 宋体, "Songti SC", NSimSun, STSong, serif',
  microsoftYaHei: '"Microsoft YaHei", 微软雅黑, "PingFang SC", SimHei, STHeiti, sans-serif',
  kaiTi: 'KaiTi, 楷体, STKaiti, "Kaiti SC", cursive',
  kaitiSC: '"Kaiti SC"',
  simHei: 'SimHei, 黑体, "Microsoft YaHei", "PingFang SC", STHeiti, sans-serif',
  heitiSC: '"Heiti SC"',
  fzHei: 'FZHei-B01S',
  fzKai: 'FZKai-Z03S',
  fzFangSong: 'FZFangSong-Z02S',
}

export const lineHeights = ['1', '1.15', '1.5', '2', '2.5', '3']
/**
 * Each height is its factor times 14, rounded to a whole pixel: 14 × 1.15 = 16.1 gives 16px.
 */
const pixelLineHeights: Record<string, string> = { '14px': '1', '16px': '1.15', '21px': '1.5', '28px': '2', '35px': '2.5', '42px': '3' }

/** Points become whole pixels. */
function toPixels(value: string): string {
  const points = /^([\d.]+)pt$/.exec(value)
  // 10.5pt gives 10.5 × 96 / 72 = 14px, and 11pt is rounded from 14.67 to 15px. Other units pass
  // unchanged.
  return points ? `${Math.round((Number(points[1]) * 96) / 72)}px` : value
}

export function filterFontSize(value: string): string {
  const size = toPixels(value)
  return fontSizes.includes(size) ? size : ''
}

export function filterLineHeight(value: string): string {
  const height = toPixels(value)
  return pixelLineHeights[height] ?? (lineHeights.includes(height) ? height : '')
}

/** The first family of the list that names any of the pasted ones. */
export function filterFontFamily(value: string): string {
  const parts = value.split(',').map((part) => part.replace('"', '').toLowerCase())
  return Object.values(fontFamilies).find((family) => parts.some((part) => family.toLowerCase().includes(part))) ?? ''
}

/**
 * 0 stands for a missing length and for one that isn't positive points or pixels, such as 2em or
 * -18pt. With such a text-indent and no padding, filterPasted leaves the indent as it was.
 */
const pixelsOf = (value = '') => Number(/^([\d.]+)px$/.exec(toPixels(value))?.[1] ?? 0)

/** By how many characters a block, or at least its first line, begins further in. */
function indentOf(block: HTMLElement): number {
  const { paddingLeft, textIndent, fontSize } = block.style
  const ownSize = pixelsOf(fontSize)
  const padding = pixelsOf(paddingLeft)
  // 24pt are 32px, and over the default of 16px that makes 2.
  if (padding) return padding / (ownSize || 16)
  const firstLine = pixelsOf(textIndent)
  if (!firstLine) return 0
  // Word processors say it themselves. Their text has its size on pieces of it.
  const characters = /mso-char-indent-count:\s*([\d.]+)/.exec(block.getAttribute('style')!)?.[1]
  // The attribute is read as text because style drops properties that the browser doesn't know.
  // Without a count, 28px over a span's 14px makes 2.
  return Number(characters) || firstLine / (ownSize || pixelsOf(block.querySelector<HTMLElement>('[style*=font-size]')?.style.fontSize) || 16)
}

export function filterPasted(root: HTMLElement): void {
  for (const element of root.querySelectorAll<HTMLElement>('[style]')) {
    const { style } = element
    // This must come before the sizes are filtered: 36px of indent at 18px make 2, but once
    // filterFontSize has emptied the 18px, the division would fall back to 16.
    const indent = indentOf(element)
    if (style.fontSize) style.fontSize = filterFontSize(style.fontSize)
    if (style.lineHeight) style.lineHeight = filterLineHeight(style.lineHeight)
    if (style.fontFamily) style.fontFamily = filterFontFamily(style.fontFamily)
    if (indent) style.textIndent = `${Number(indent.toFixed(2))}em`
    // A padding in pixels or points has become the indent by now; keeping it would move the block
    // in twice.
    style.paddingLeft = ''
  }
}
