import { findBrowserLocale, rightToLeftLocales } from '@teaching/locales'
import { compileMessage } from '@teaching/locales/compileMessage'
import { createI18n } from 'vue-i18n'
import type { LanguageModule } from '../../lang/languageModule'
import { fallbackLocale, localeSetting } from './localeSetting'
import { readStoredLocale, storeLocale } from './storedLocale'

type Translate = (key: string, ...values: unknown[]) => string

/** The page's one owner of texts: it picks the start language, switches languages and translates. */
export class LocalI18n {
  static instance: LocalI18n | undefined

  static getInstance(): LocalI18n {
    return this.instance ??= new LocalI18n()
  }

  /** Its `locale` is the one last asked for, with texts or without; the class service is asked in it. */
  readonly localeSetting = { ...localeSetting, locale: findBrowserLocale() }
  readonly langModules = loadLangModules()
  readonly i18n

  constructor() {
    const { locale } = this.localeSetting
    this.i18n = createI18n({
      legacy: false,
      messageCompiler: compileMessage,
      locale,
      fallbackLocale,
      // With the fallback at hand from the start, nobody reads a bare key in a language that lacks a text.
      messages: { [fallbackLocale]: this.#messagesOf(fallbackLocale), [locale]: this.#messagesOf(locale) },
      missingWarn: false,
      fallbackWarn: false,
      fallbackFormat: true,
      warnHtmlMessage: false,
    })
    setPageLanguage(locale)
  }

  initBrowserPreferredLocale(): void {
    const locale = findBrowserLocale()
    if (locale === this.localeSetting.locale) this.setI18nLanguage(locale)
    else this.changeLocale(locale)
  }

  /** A locale without a module leaves the texts as they are. */
  changeLocale(locale: string): void {
    if (locale === this.i18n.global.locale.value) return
    this.localeSetting.locale = locale
    if (!this.langModules.has(locale)) {
      console.warn(`没有语言模块: ${locale}`)
      return
    }
    this.i18n.global.setLocaleMessage(locale, this.#messagesOf(locale))
    this.setI18nLanguage(locale)
  }

  setI18nLanguage(locale: string): void {
    this.i18n.global.locale.value = locale
    storeLocale({ ...readStoredLocale(), locale })
    setPageLanguage(locale)
  }

  getKey(prefix: string | undefined, key: string): string {
    return !prefix || key.startsWith(prefix) ? key : `${prefix}.${key}`
  }

  /** The catalogue with a `t` that takes keys below a prefix. Without one, a text that is no key comes back as it is. */
  useI18n(prefix?: string) {
    const { global } = this.i18n
    const translate = global.t as Translate
    const t: Translate = (key, ...values) => {
      if (!key || (!prefix && !key.includes('.'))) return key
      return translate(this.getKey(prefix, key), ...values)
    }
    return { ...global, t }
  }

  #messagesOf(locale: string) {
    return this.langModules.get(locale)?.message ?? {}
  }
}

function loadLangModules(): Map<string, LanguageModule> {
  const modules = import.meta.glob<LanguageModule>('../../lang/*-*.ts', { eager: true, import: 'default' })
  return new Map(Object.entries(modules).map(([path, module]) => [/([^/]+)\.ts$/.exec(path)![1]!, module]))
}

function setPageLanguage(locale: string): void {
  const { documentElement } = document
  documentElement.lang = locale
  if (rightToLeftLocales.includes(locale)) documentElement.dir = 'rtl'
  else documentElement.removeAttribute('dir')
}
