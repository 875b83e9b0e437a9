import localeData from './localeData.json'

export type LocaleTexts = Record<'common' | 'algebra' | 'geometry' | 'letters' | 'other' | 'cancel' | 'confirm', string>

type Locale = keyof typeof localeData

/** Host language code → locale. */
const languageMapping = new Map<string, Locale>([
  ['ar', 'ar-SA'],
  ['bn', 'bn-BD'],
  ['en', 'en-US'],
  ['es', 'es-ES'],
  ['fr', 'fr-FR'],
  ['hi', 'hi-IN'],
  ['in', 'id-ID'],
  ['id', 'id-ID'],
  ['ja', 'ja-JP'],
  ['ko', 'ko-KR'],
  ['ms', 'ms-MY'],
  ['ru', 'ru-RU'],
  ['th', 'th-TH'],
  ['vi', 'vi-VN'],
  ['zh-Hans', 'zh-CN'],
  ['zh', 'zh-CN'],
  ['zh-CN', 'zh-CN'],
  ['zh-Hant', 'zh-TW'],
  ['zh-TW', 'zh-TW'],
])

/** The keyboard's texts in the language that a host names; English for one that we don't have. */
export const FormulaEditorLocale = {
  getLocale: (code: string): Locale => languageMapping.get(code) ?? 'en-US',
  getLocaleTexts: (code: string): LocaleTexts => localeData[FormulaEditorLocale.getLocale(code)],
}
