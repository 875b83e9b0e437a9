import { LocaleCode } from './localeSetting'

/** The languages that the debug drawer offers. */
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
