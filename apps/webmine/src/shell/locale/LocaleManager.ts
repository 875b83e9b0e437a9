import { findBrowserLocale, LocaleCode, rightToLeftLocales } from '@teaching/locales'
import { Catalogue } from '@teaching/locales/catalogue'
import english from '../../lang/en-US'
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
      fallbackPack: english,
      packs: import.meta.glob<LanguagePack>(['../../lang/??-??.ts', '!../../lang/en-US.ts'], { import: 'default' }),
      rightToLeft: rightToLeftLocales,
      onChange: (locale) => useAppLocaleStore().setLocaleInfo({ locale }),
    })
  }
}

export function useI18n(namespace?: string) {
  return LocaleManager.getInstance().useI18n(namespace)
}
