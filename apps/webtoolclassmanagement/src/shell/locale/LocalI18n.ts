import { findBrowserLocale, rightToLeftLocales } from '@teaching/locales'
import { Catalogue } from '@teaching/locales/catalogue'
import type { LanguagePack } from '@teaching/locales/pack'
import chinese from '../../lang/zh-CN'
import { fallbackLocale, localeSetting } from './localeSetting'
import { readStoredLocale, storeLocale } from './storedLocale'

/** The page's one owner of texts. It starts in the browser's language unless a host names another. */
export class LocalI18n extends Catalogue {
  static instance: LocalI18n | undefined

  static getInstance(): LocalI18n {
    return this.instance ??= new LocalI18n()
  }

  /** Its `locale` is the one last asked for, with texts or without; the class service is asked in it. */
  readonly localeSetting = { ...localeSetting, locale: findBrowserLocale() }

  constructor() {
    super({
      locale: findBrowserLocale(),
      fallback: fallbackLocale,
      readyPacks: { [fallbackLocale]: chinese },
      packs: import.meta.glob<LanguagePack>(['../../lang/??-??.ts', '!../../lang/zh-CN.ts'], { import: 'default' }),
      rightToLeft: rightToLeftLocales,
      isolatesFromRight: true,
      onChange: (locale) => storeLocale({ ...readStoredLocale(), locale }),
    })
  }

  override async changeLocale(locale: string): Promise<void> {
    this.localeSetting.locale = locale
    if (!this.has(locale)) console.warn(`没有语言模块: ${locale}`)
    await super.changeLocale(locale)
  }
}
