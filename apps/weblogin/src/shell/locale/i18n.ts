import { Catalogue } from '@teaching/locales/catalogue'
import type { LanguagePack } from '@teaching/locales/pack'
import { preferences } from '../preferences/preferences'
import { localeOfAddress, resolveNavigatorLocale } from './chooseLocale'

/** The page's one owner of texts. */
export const texts = new Catalogue({
  locale: localeOfAddress() ?? resolveNavigatorLocale(),
  // No reader of Chinese knows English better.
  fallback: (locale) => (locale.startsWith('zh-') ? 'zh-CN' : 'en-US'),
  packs: import.meta.glob<LanguagePack>('../../lang/??-??.ts', { import: 'default' }),
  onChange: (locale) => { preferences.app.locale = locale },
})

export const { i18n } = texts
export const { t } = i18n.global
