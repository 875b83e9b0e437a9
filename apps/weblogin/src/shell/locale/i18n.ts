import { Catalogue } from '@teaching/locales/catalogue'
import type { LanguagePack } from '@teaching/locales/pack'
import type { App } from 'vue'
import { webviewBridge } from '../bridge'
import { isAndroidHost, isWindowsHost } from '../bridge/hosts'
import { preferences } from '../preferences/preferences'
import { localeOfAddress, resolveNavigatorLocale } from './chooseLocale'

const localePackMap = import.meta.glob<LanguagePack>('../../lang/??-??.ts', { import: 'default' })

/** The page's one owner of texts. */
const texts = new Catalogue({
  locale: localeOfAddress() ?? resolveNavigatorLocale(),
  // No reader of Chinese knows English better.
  fallback: (locale) => (locale.startsWith('zh-') ? 'zh-CN' : 'en-US'),
  packs: localePackMap,
  onChange: (locale) => { preferences.app.locale = locale },
})

export const { i18n } = texts
export const { t } = i18n.global

/** The texts of the first screen are there when it settles. */
export function setupSignInI18n(app: App): Promise<void> {
  app.use(i18n)
  return texts.start(localeOfAddress() ? undefined : askHostLanguage())
}

/** The Qt host isn't asked: its method answers nothing. */
async function askHostLanguage(): Promise<unknown> {
  return isWindowsHost() || isAndroidHost() ? webviewBridge.getLanguage() : undefined
}

export const loadLocale = (locale: string): Promise<void> => texts.changeLocale(locale)
