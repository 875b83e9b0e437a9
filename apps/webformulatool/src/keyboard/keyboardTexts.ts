import { FormulaEditorLocale, type LocaleTexts } from '../shell/FormulaEditorLocale.ts'

const chineseTexts = {
  common: '常用',
  algebra: '代数',
  geometry: '几何',
  letters: '字母',
  other: '其他',
  cancel: '取消',
  confirm: '确定',
  delete: '删除',
  prev: '上一页',
  next: '下一页',
}

/** The keyboard's texts and the names of its icons, which the hosts have no words for. */
export type KeyboardTexts = Record<keyof typeof chineseTexts, string>

const otherTexts: KeyboardTexts = {
  common: 'common',
  algebra: 'algebra',
  geometry: 'geometry',
  letters: 'letters',
  other: 'other',
  cancel: 'Cancel',
  confirm: 'Confirm',
  delete: 'Delete',
  prev: 'Previous page',
  next: 'Next page',
}

const colorNames: Record<string, [chinese: string, english: string]> = {
  '#000000': ['黑色', 'Black'],
  '#FF0000': ['红色', 'Red'],
  '#0000FF': ['蓝色', 'Blue'],
  '#008000': ['绿色', 'Green'],
  '#800080': ['紫色', 'Purple'],
  '#FFA500': ['橙色', 'Orange'],
}

const isBrowserChinese = () => navigator.language.includes('zh')
const tellsHostLanguage = () => Boolean(window.webBrowserObj?.GetCefLanguage ?? window.webview_android?.getLanguage)

export const nameColor = (color: string) => colorNames[color]?.[isBrowserChinese() ? 0 : 1] ?? color

/** Which language the texts are in; `hostCode` is what the host has answered. */
export function keyboardLocale(hostCode: string): string {
  if (tellsHostLanguage()) return FormulaEditorLocale.getLocale(hostCode)
  return isBrowserChinese() ? 'zh-CN' : 'en-US'
}

/** In the language of a host that tells it, and otherwise in that of the browser. */
export function readKeyboardTexts(): KeyboardTexts {
  const texts = { ...(isBrowserChinese() ? chineseTexts : otherTexts) }
  if (!tellsHostLanguage() || !window.useil8n) return texts
  for (const [name, text] of Object.entries(window.useil8n)) if (text) texts[name as keyof LocaleTexts] = text
  return texts
}
