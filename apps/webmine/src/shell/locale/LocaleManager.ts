import { findBrowserLocale, rightToLeftLocales } from '@teaching/locales'
import { compileMessage } from '@teaching/locales/compileMessage'
import { createI18n } from 'vue-i18n'
import type { LanguagePack } from '../../lang/languagePack'
import { useAppLocaleStore } from './appLocaleStore'
import { defaultLocaleSettings } from './localeSettings'

const packs = import.meta.glob<LanguagePack>('../../lang/*-*.ts', { eager: true, import: 'default' })

type Translate = (key?: string, ...values: unknown[]) => string

/** The page's one owner of texts: it picks the start locale, registers packs, switches and translates. */
export class LocaleManager {
  static #instance: LocaleManager | undefined

  static getInstance(): LocaleManager {
    return this.#instance ??= new LocaleManager()
  }

  readonly localeSetting = { ...defaultLocaleSettings, locale: findBrowserLocale() }
  readonly langModules = new Map(Object.entries(packs).map(([path, pack]) => [/([^/]+)\.ts$/.exec(path)![1]!, pack]))
  readonly i18n

  private constructor() {
    const { locale, fallback } = this.localeSetting
    setHtmlLangDir(locale)
    this.i18n = createI18n({
      legacy: false,
      messageCompiler: compileMessage,
      locale,
      fallbackLocale: fallback,
      // With the fallback at hand from the start, no teacher ever reads a bare key.
      messages: { [fallback]: this.#messagesOf(fallback), [locale]: this.#messagesOf(locale) },
      missingWarn: false,
      fallbackWarn: false,
    })
  }

  /** Makes the browser's locale current. The store that records it exists only now. */
  initBrowserPreferredLocale(): void {
    const locale = findBrowserLocale()
    if (locale === this.localeSetting.locale) this.setI18nLanguage(locale)
    else this.changeLocale(locale)
  }

  /** A locale without a pack changes nothing. */
  changeLocale(locale: string): void {
    if (this.i18n.global.locale.value === locale || !this.langModules.has(locale)) return
    this.localeSetting.locale = locale
    this.i18n.global.setLocaleMessage(locale, this.#messagesOf(locale))
    this.setI18nLanguage(locale)
  }

  setI18nLanguage(locale: string): void {
    this.i18n.global.locale.value = locale
    useAppLocaleStore().setLocaleInfo({ locale })
    setHtmlLangDir(locale)
  }

  getKey(namespace: string | undefined, key: string): string {
    return !namespace || key.startsWith(namespace) ? key : `${namespace}.${key}`
  }

  /**
   * The catalogue with a `t` that takes keys below a namespace. Without one, a key that holds no "." comes
   * back as it is, so that a ready text may stand where a key is expected.
   */
  useI18n(namespace?: string) {
    const { global } = this.i18n
    const translate = global.t as (key: string, ...values: unknown[]) => string
    const t: Translate = (key, ...values) => {
      if (!key) return ''
      return namespace || key.includes('.') ? translate(this.getKey(namespace, key), ...values) : key
    }
    return { ...global, t }
  }

  #messagesOf(locale: string) {
    return this.langModules.get(locale)?.message ?? {}
  }
}

export function useI18n(namespace?: string) {
  return LocaleManager.getInstance().useI18n(namespace)
}

function setHtmlLangDir(locale: string): void {
  const { documentElement } = document
  documentElement.lang = locale
  if (rightToLeftLocales.includes(locale)) documentElement.dir = 'rtl'
  else documentElement.removeAttribute('dir')
}
