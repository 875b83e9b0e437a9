import { logFailure } from '@teaching/failure-log'
import { LocaleCode } from '@teaching/locales'
import { askLanguage } from '../host'
import { LocalI18n } from './LocalI18n'

const localesByHostCode = new Map<string, LocaleCode>([
  ['ar', LocaleCode.AR_SA],
  ['bn', LocaleCode.BN_BD],
  ['en', LocaleCode.EN_US],
  ['es', LocaleCode.ES_ES],
  ['fr', LocaleCode.FR_FR],
  ['hi', LocaleCode.HI_IN],
  ['in', LocaleCode.ID_ID],
  ['id', LocaleCode.ID_ID],
  ['ja', LocaleCode.JA_JP],
  ['ko', LocaleCode.KO_KR],
  ['ms', LocaleCode.MS_MY],
  ['ru', LocaleCode.RU_RU],
  ['th', LocaleCode.TH_TH],
  ['vi', LocaleCode.VI_VN],
  ['zh', LocaleCode.ZH_CN],
  ['zh-Hans', LocaleCode.ZH_CN],
  ['zh-Hant', LocaleCode.ZH_TW],
])

/** The host's language wins over the browser's. Other codes may name a locale in full, so they go on as they are. */
export async function syncHostLanguage(): Promise<void> {
  try {
    const code = await askLanguage()
    if (typeof code === 'string') LocalI18n.getInstance().changeLocale(localesByHostCode.get(code) ?? code)
  } catch (error) {
    logFailure('ask the host for its language', error)
  }
}
