import { Catalogue } from '@teaching/locales/catalogue'
import type { LanguagePack } from '@teaching/locales/pack'
import english from '../../lang/en-US'
import { useLocaleStoreWithOut } from '../stores/locale'
import { defaultLocaleSetting } from './localeSetting'

/** The app's one message catalogue. It starts in the default locale unless the host names another. */
export class LocalI18n extends Catalogue {
  static instance: LocalI18n | undefined

  static crateInstance(): LocalI18n {
    return this.instance ??= new LocalI18n()
  }

  private constructor() {
    const { locale, fallback } = defaultLocaleSetting
    super({
      locale,
      fallback,
      readyPacks: { [fallback]: english },
      packs: import.meta.glob<LanguagePack>(['../../lang/??-??.ts', '!../../lang/en-US.ts'], { import: 'default' }),
      isolatesFromRight: true,
      onChange: (code) => useLocaleStoreWithOut().setLocaleInfo({ locale: code }),
    })
  }
}

/** The translate function for code outside components, and for screens that stay in one namespace. */
export function useI18n(namespace?: string) {
  return LocalI18n.crateInstance().useI18n(namespace)
}
