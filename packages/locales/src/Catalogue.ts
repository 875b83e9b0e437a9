import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { createI18n } from 'vue-i18n'
import type { LanguagePack } from './assemblePack'
import { compileMessage } from './compileMessage'
import { isolateFromRight } from './isolateFromRight'
import { localeOfHost } from './localeOfHost'

/** A page rather changes its texts once more than keep a class waiting for a slow host. */
const hostAnswerLimitMs = 500

interface CatalogueOptions<Pack> {
  /** The language that the page starts in unless its host names another. */
  locale: string
  /** Stands in for texts that a language lacks: one locale for all, or for each the one that its readers know best. */
  fallback: string | ((locale: string) => string)
  /** By locale: they come with the start script. With the fallback among them nobody reads a bare key on a dead line. */
  readyPacks?: Record<string, Pack>
  /** The packs by their paths, as `import.meta.glob` gives them. Each loads when its language is first spoken. */
  packs: Record<string, () => Promise<Pack>>
  /** The languages that turn the page round. Without them its direction is left alone. */
  rightToLeft?: readonly string[]
  /** Holds sentences from the right together where the page runs from the left. Not for pages that join whole texts to one sentence. */
  isolatesFromRight?: boolean
  /** Told of each language that has become current. */
  onChange?: (locale: string) => void
}

type Translate = (key?: string, ...values: unknown[]) => string

/** The one owner of a page's texts: it starts in one language, changes to others, and translates. */
export class Catalogue<Pack extends LanguagePack = LanguagePack> {
  readonly i18n
  /** What has been loaded, by locale. */
  readonly packs: Map<string, Pack>
  readonly #loaders: Map<string, () => Promise<Pack>>
  readonly #options: CatalogueOptions<Pack>
  #wanted: string

  constructor(options: CatalogueOptions<Pack>) {
    const { locale, readyPacks = {}, packs } = options
    this.#options = options
    this.#wanted = locale
    this.#loaders = new Map(Object.entries(packs).map(([path, load]) => [/([^/]+)\.ts$/.exec(path)![1]!, load]))
    this.packs = new Map(Object.entries(readyPacks))
    this.i18n = createI18n({
      legacy: false,
      messageCompiler: compileMessage,
      // Sentences with gaps for elements come in pieces.
      postTranslation: (text) => (options.isolatesFromRight && typeof text === 'string' && document.documentElement.dir !== 'rtl' ? isolateFromRight(text) : text),
      locale,
      messages: {},
      missingWarn: false,
      fallbackWarn: false,
    })
    this.#useFallback(locale, readyPacks[this.#fallbackOf(locale)])
    this.#setActiveLocale(locale)
  }

  /** Settles when the texts of the first screen are there. A host that names its language late is followed then. */
  async start(hostLanguage?: Promise<unknown>): Promise<void> {
    // Mostly the host speaks it, too: its texts come while the host still answers.
    void this.#loadAppMessages(this.#wanted)
    const named = Promise.resolve(hostLanguage).then(localeOfHost).catch((error: unknown) => {
      logFailure('ask the host for its language', error)
      return ''
    })
    const early = await inTime(named, hostAnswerLimitMs)
    const first = early && this.has(early) ? early : this.#wanted
    await this.changeLocale(first)
    // The host's language can't be had, and nothing else was there yet.
    if (!this.i18n.global.availableLocales.length) await this.changeLocale(this.#options.locale)
    // Unless the teacher has chosen since.
    if (early !== first) void named.then((locale) => { if (locale && this.#wanted === first) void this.changeLocale(locale) })
  }

  has(locale: string): boolean {
    return this.packs.has(locale) || this.#loaders.has(locale)
  }

  /** Nothing when there is none, or it can't be had. */
  async #loadAppMessages(locale: string): Promise<Pack | undefined> {
    try {
      const pack = this.packs.get(locale) ?? await this.#loaders.get(locale)?.()
      if (pack) this.packs.set(locale, pack)
      return pack
    } catch (error) {
      logFailure('load the texts of a language', error)
      return undefined
    }
  }

  /** A locale without texts changes nothing. Loads may overtake each other: the last choice wins. */
  async changeLocale(locale: string): Promise<void> {
    if (!this.has(locale)) return
    this.#wanted = locale
    const [pack, fallback] = await Promise.all([this.#loadAppMessages(locale), this.#loadAppMessages(this.#fallbackOf(locale))])
    if (!pack || this.#wanted !== locale) return
    const { global } = this.i18n
    this.#useFallback(locale, fallback)
    global.setLocaleMessage(locale, pack.message)
    this.#setActiveLocale(locale)
    this.#options.onChange?.(locale)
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
      return namespace || key.includes('.') ? translate(getKey(namespace, key), ...values) : key
    }
    // Copying it works out everything that it knows, which long lists would do for each row.
    return Object.create(global, { t: { value: t } }) as Omit<typeof global, 't'> & { t: Translate }
  }

  #fallbackOf(locale: string): string {
    const { fallback } = this.#options
    return typeof fallback === 'string' ? fallback : fallback(locale)
  }

  #useFallback(locale: string, pack: Pack | undefined): void {
    const { global } = this.i18n
    const fallback = this.#fallbackOf(locale)
    global.fallbackLocale.value = fallback
    if (pack && !(global.availableLocales as string[]).includes(fallback)) global.setLocaleMessage(fallback, pack.message)
  }

  #setActiveLocale(locale: string): void {
    const { documentElement } = document
    const { rightToLeft } = this.#options
    this.i18n.global.locale.value = locale
    documentElement.lang = locale
    if (rightToLeft?.includes(locale)) documentElement.dir = 'rtl'
    else if (rightToLeft) documentElement.removeAttribute('dir')
  }
}

export function getKey(namespace: string | undefined, key: string): string {
  return !namespace || key.startsWith(namespace) ? key : `${namespace}.${key}`
}
