/*
 * Offers a fixed palette in which each colour carries a name in Chinese or English. The language
 * is asked while a list is built, so a list that is kept holds the names of that moment.
 */
import { isZhCN } from '../shell/utils/isZhCN'

/** With its name, for those who hear it. */
export type NamedColor = [color: string, chinese: string, english: string]

/**
 * Rows of five: neutrals, strong, dark, then light tones. In the last three rows the hues keep one
 * order, from red to blue.
 */
const colors: NamedColor[] = [
  ['#303133', '黑色', 'Black'],
  ['#5b6573', '深灰色', 'Dark gray'],
  ['#9aa5b1', '灰色', 'Gray'],
  ['#dfe5ec', '浅灰色', 'Light gray'],
  ['#ffffff', '白色', 'White'],
  ['#f73859', '红色', 'Red'],
  ['#f29734', '橙色', 'Orange'],
  ['#ffde29', '黄色', 'Yellow'],
  ['#45da59', '绿色', 'Green'],
  ['#1486fa', '蓝色', 'Blue'],
  ['#c22740', '深红色', 'Dark red'],
  ['#b45f06', '棕色', 'Brown'],
  ['#c9a400', '深黄色', 'Dark yellow'],
  ['#0c8a75', '深绿色', 'Dark green'],
  ['#0a57ab', '深蓝色', 'Dark blue'],
  ['#ffd7dd', '粉色', 'Pink'],
  ['#ffe9cf', '浅橙色', 'Light orange'],
  ['#fff6bf', '浅黄色', 'Light yellow'],
  ['#d5f5da', '浅绿色', 'Light green'],
  ['#d6eaff', '浅蓝色', 'Light blue'],
]

export const nameColors = (named: NamedColor[]) => named.map(([color, chinese, english]) => ({ color, name: isZhCN() ? chinese : english }))

export const textColors = () => nameColors(colors)
