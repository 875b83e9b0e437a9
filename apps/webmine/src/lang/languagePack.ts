/*
 * Assembles a language's message modules and its Element Plus texts into one pack that also names
 * its date locale.
 */
import { assemblePack, type LanguagePack as Texts, type Messages } from '@teaching/locales/pack'

export interface LanguagePack extends Texts {
  dateLocale: null
  dateLocaleName: string
}

/**
 * Without a `dateLocaleName` the locale is lower-cased: 'ar-SA' gives 'ar-sa'.
 */
export function languagePack(
  locale: string,
  modules: Record<string, Messages>,
  elementLocale: object,
  dateLocaleName = locale.toLowerCase(),
): LanguagePack {
  return { ...assemblePack(modules, elementLocale), dateLocale: null, dateLocaleName }
}
