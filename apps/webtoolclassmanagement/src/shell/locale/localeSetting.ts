/** The languages that the app itself refers to. Its texts hold more. */
export enum LocaleCode {
  AR_SA = 'ar-SA',
  BN_BD = 'bn-BD',
  EN_US = 'en-US',
  ES_ES = 'es-ES',
  FR_FR = 'fr-FR',
  HI_IN = 'hi-IN',
  ID_ID = 'id-ID',
  JA_JP = 'ja-JP',
  KO_KR = 'ko-KR',
  MS_MY = 'ms-MY',
  RU_RU = 'ru-RU',
  TH_TH = 'th-TH',
  VI_VN = 'vi-VN',
  ZH_CN = 'zh-CN',
  ZH_TW = 'zh-TW',
}

export interface LocaleSetting {
  locale: string
  availableLocales: string[]
  showPicker?: boolean
}

/** A browser language without a match of its own takes the first locale of the same language, so the order matters. */
export const localeSetting: Readonly<LocaleSetting> = {
  locale: LocaleCode.ZH_CN,
  availableLocales: [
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
  ],
}

export const fallbackLocale = LocaleCode.ZH_CN

export const rightToLeftLocales: readonly string[] = [LocaleCode.AR_SA]

const languageOf = (code: string) => code.split('-')[0]!.toLowerCase()

export function findBrowserPreferredLocale(preferred = navigator.languages?.[0] || navigator.language || 'en-US'): string {
  const { availableLocales, locale } = localeSetting
  return availableLocales.find((code) => code.toLowerCase() === preferred.toLowerCase())
    ?? availableLocales.find((code) => languageOf(code) === languageOf(preferred))
    ?? locale
}
