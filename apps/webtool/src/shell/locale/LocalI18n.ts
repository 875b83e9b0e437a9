import { logFailure } from '@teaching/failure-log'
import { compileMessage } from '@teaching/locales/compileMessage'
import { createI18n } from 'vue-i18n'
import type { LanguagePack } from '../../lang/assemblePack'
import english from '../../lang/en-US'
import chinese from '../../lang/zh-CN'
import { useLocaleStoreWithOut } from '../stores/locale'
import { defaultLocaleSetting, type LocaleSetting } from './localeSetting'
import { setHtmlLang } from './setHtmlLang'

type Catalogue = ReturnType<typeof createCatalogue>

/** The languages that a host may ask for; each loads when it is first used. */
const furtherPacks = import.meta.glob<LanguagePack>(['../../lang/??-??.ts', '!../../lang/{zh-CN,en-US}.ts'], { import: 'default' })

/** The app's one message catalogue. It starts in the default locale; the host's language changes it. */
export class LocalI18n {
  static instance: LocalI18n | undefined
  static i18n: Catalogue | undefined

  readonly localeSetting: LocaleSetting = structuredClone(defaultLocaleSetting)
  readonly langModules = new Map<string, LanguagePack>([['zh-CN', chinese], ['en-US', english]])

  private constructor() {
    LocalI18n.i18n = createCatalogue(this.localeSetting, this.langModules)
    setHtmlLang(this.localeSetting.locale)
  }

  static crateInstance(): LocalI18n {
    LocalI18n.instance ??= new LocalI18n()
    return LocalI18n.instance
  }

  /** Switches to a locale that has a pack; any other code changes nothing. The last choice wins. */
  async changeLocale(code: string): Promise<void> {
    const { global } = LocalI18n.i18n!
    this.localeSetting.locale = code
    if (global.locale.value === code) return
    const pack = await this.#packOf(code)
    if (!pack || this.localeSetting.locale !== code) return
    global.setLocaleMessage(code, { ...pack })
    this.setI18nLanguage(code)
  }

  setI18nLanguage(code: string): void {
    LocalI18n.i18n!.global.locale.value = code
    useLocaleStoreWithOut().setLocaleInfo({ locale: code })
    setHtmlLang(code)
  }

  async #packOf(code: string): Promise<LanguagePack | undefined> {
    try {
      const pack = this.langModules.get(code) ?? await furtherPacks[`../../lang/${code}.ts`]?.()
      if (pack) this.langModules.set(code, pack)
      return pack
    } catch (error) {
      logFailure('load the texts of a language', error)
      return undefined
    }
  }
}

function createCatalogue(setting: LocaleSetting, packs: Map<string, LanguagePack>) {
  const { locale, fallback, availableLocales } = setting
  // The fallback's texts are there from the start: no teacher ever reads a raw key.
  const messages = Object.fromEntries([fallback, locale].map((code) => [code, { ...packs.get(code) }]))
  return createI18n({
    legacy: false,
    messageCompiler: compileMessage,
    locale,
    fallbackLocale: fallback,
    availableLocales,
    messages,
    missingWarn: false,
    fallbackWarn: false,
  })
}

export function getKey(namespace: string | undefined, key: string): string {
  return !namespace || key.startsWith(namespace) ? key : `${namespace}.${key}`
}

type Translate = (key: string, named?: Record<string, unknown>) => string

/** The translate function for code outside components, and for screens that stay in one namespace. */
export function useI18n(namespace?: string): { t: Translate } {
  return {
    t(key, named = {}) {
      const global = LocalI18n.i18n?.global
      if (!global) return getKey(namespace, key)
      if (!key) return ''
      // A text that is its own key comes back as it is.
      if (!key.includes('.') && !namespace) return key
      return global.t(getKey(namespace, key), named)
    },
  }
}
