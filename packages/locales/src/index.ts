import { LocaleCode } from './LocaleCode'

export { LocaleCode }
export { localeOfHost } from './localeOfHost'

/** The order matters: a browser language without a match of its own takes the first locale of the same language. */
export const availableLocales: readonly string[] = [
  LocaleCode.ZH_CN,
  LocaleCode.EN_US,
  LocaleCode.RU_RU,
  LocaleCode.ES_ES,
  LocaleCode.FR_FR,
  LocaleCode.ID_ID,
  LocaleCode.JA_JP,
  LocaleCode.KO_KR,
  LocaleCode.MS_MY,
  LocaleCode.TH_TH,
  LocaleCode.VI_VN,
  LocaleCode.AR_SA,
  LocaleCode.BN_BD,
  LocaleCode.ZH_TW,
  LocaleCode.HI_IN,
]

export const rightToLeftLocales: readonly string[] = [LocaleCode.AR_SA]

/** The languages that a picker offers. */
export const localeList: readonly { text: string; event: LocaleCode }[] = [
  { text: '简体中文', event: LocaleCode.ZH_CN },
  { text: 'English', event: LocaleCode.EN_US },
  { text: 'Русский', event: LocaleCode.RU_RU },
  { text: 'Español', event: LocaleCode.ES_ES },
  { text: 'Français', event: LocaleCode.FR_FR },
  { text: 'Indonesia', event: LocaleCode.ID_ID },
  { text: '日本語', event: LocaleCode.JA_JP },
  { text: '한국어', event: LocaleCode.KO_KR },
  { text: 'Malay', event: LocaleCode.MS_MY },
  { text: 'Thai', event: LocaleCode.TH_TH },
  { text: 'Vietnamese', event: LocaleCode.VI_VN },
  { text: 'Arabic', event: LocaleCode.AR_SA },
  { text: 'Bengali', event: LocaleCode.BN_BD },
]

const languageOf = (code: string) => code.split('-')[0]!.toLowerCase()

export function findBrowserLocale(preferred = navigator.languages?.[0] || navigator.language || LocaleCode.EN_US): string {
  return availableLocales.find((code) => code.toLowerCase() === preferred.toLowerCase())
    ?? availableLocales.find((code) => languageOf(code) === languageOf(preferred))
    ?? LocaleCode.ZH_CN
}
