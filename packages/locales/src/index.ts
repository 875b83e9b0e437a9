import { LocaleCode } from './LocaleCode'

export { LocaleCode }
export { localeOfHost } from './localeOfHost'

/**
 * The languages that a browser may choose, and the names under which pickers offer most of them. The order matters:
 * a browser language without a match of its own takes the first locale of the same language.
 */
const languages: { code: LocaleCode; name?: string }[] = [
  { code: LocaleCode.ZH_CN, name: '简体中文' },
  { code: LocaleCode.EN_US, name: 'English' },
  { code: LocaleCode.RU_RU, name: 'Русский' },
  { code: LocaleCode.ES_ES, name: 'Español' },
  { code: LocaleCode.FR_FR, name: 'Français' },
  { code: LocaleCode.ID_ID, name: 'Indonesia' },
  { code: LocaleCode.JA_JP, name: '日本語' },
  { code: LocaleCode.KO_KR, name: '한국어' },
  { code: LocaleCode.MS_MY, name: 'Malay' },
  { code: LocaleCode.TH_TH, name: 'Thai' },
  { code: LocaleCode.VI_VN, name: 'Vietnamese' },
  { code: LocaleCode.AR_SA, name: 'Arabic' },
  { code: LocaleCode.BN_BD, name: 'Bengali' },
  { code: LocaleCode.ZH_TW },
  { code: LocaleCode.HI_IN },
]

export const availableLocales: readonly string[] = languages.map(({ code }) => code)

export const localeList: readonly { text: string; event: LocaleCode }[] = languages.flatMap(({ code, name }) => (name ? { text: name, event: code } : []))

export const rightToLeftLocales: readonly string[] = [LocaleCode.AR_SA]

const languageOf = (code: string) => code.split('-')[0]!.toLowerCase()

export function findBrowserLocale(preferred = navigator.languages?.[0] || navigator.language || LocaleCode.EN_US): string {
  return availableLocales.find((code) => code.toLowerCase() === preferred.toLowerCase())
    ?? availableLocales.find((code) => languageOf(code) === languageOf(preferred))
    ?? LocaleCode.ZH_CN
}
