import { readAddressQuery } from '../readAddressQuery'

/** The locales whose texts are complete; addresses and browsers can only choose among them. */
export const baseLocales = ['en-US', 'zh-CN']

export function normalizeLocaleCode(code: string | null | undefined): string | undefined {
  if (!code) return undefined
  const wanted = code.replace('_', '-').toLowerCase()
  const language = `${wanted.split('-')[0]}-`
  return baseLocales.find((locale) => locale.toLowerCase() === wanted)
    ?? baseLocales.find((locale) => locale.toLowerCase().startsWith(language))
}

/** Whoever links to the page may choose its language, whatever the host speaks. */
export const localeOfAddress = (): string | undefined => normalizeLocaleCode(readAddressQuery('lang'))

export function resolveNavigatorLocale(): string {
  for (const language of [...(navigator.languages ?? []), navigator.language]) {
    const locale = normalizeLocaleCode(language)
    if (locale) return locale
  }
  return 'zh-CN'
}
