import { findBrowserLocale, LocaleCode, rightToLeftLocales } from '@teaching/locales'
import { Catalogue } from '@teaching/locales/catalogue'
import english from '../../lang/en-US'
import chinese from '../../lang/zh-CN'
import type { LanguagePack } from '../../lang/languagePack'
import { useAppLocaleStore } from './appLocaleStore'

/** The page's one owner of texts. It starts in the browser's language unless a host names another. */
export class LocaleManager extends Catalogue<LanguagePack> {
  static #instance: LocaleManager | undefined

  static getInstance(): LocaleManager {
    return this.#instance ??= new LocaleManager()
  }

  private constructor() {
    super({
      locale: findBrowserLocale(),
      fallback: LocaleCode.EN_US,
      // Most teachers read Chinese: theirs is there without another round trip.
      readyPacks: { [LocaleCode.EN_US]: english, [LocaleCode.ZH_CN]: chinese },
      packs: import.meta.glob<LanguagePack>(['../../lang/??-??.ts', '!../../lang/{en-US,zh-CN}.ts'], { import: 'default' }),
      rightToLeft: rightToLeftLocales,
      onChange: (locale) => useAppLocaleStore().setLocaleInfo({ locale }),
    })
  }
}

export function useI18n(namespace?: string) {
  return LocaleManager.getInstance().useI18n(namespace)
}
