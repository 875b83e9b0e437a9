/** The locales whose texts are complete; addresses and browsers can only choose among them. */
export const baseLocales = ['en-US', 'zh-CN']

export function normalizeLocaleCode(code: string | null | undefined): string | undefined {
  if (!code) return undefined
  const wanted = code.replace('_', '-').toLowerCase()
  const language = `${wanted.split('-')[0]}-`
  return baseLocales.find((locale) => locale.toLowerCase() === wanted)
    ?? baseLocales.find((locale) => locale.toLowerCase().startsWith(language))
}

/** Whoever links to the page may choose its language, whatever the host speaks. Behind "#" only where no query stands before it. */
export function localeOfAddress({ search, hash } = window.location): string | undefined {
  return normalizeLocaleCode(new URLSearchParams(search || hash.split('?')[1]).get('lang'))
}

/** The phone page of the international code, and where Google and Microsoft lead back to: their own words are English. */
const speaksEnglish = ({ hash }: Location) => /^#\/(auth\/scan-callback-en|redirectPage)\b/.test(hash)

export function resolveNavigatorLocale(address = window.location): string {
  for (const language of [...(navigator.languages ?? []), navigator.language]) {
    const locale = normalizeLocaleCode(language)
    if (locale) return locale
  }
  return speaksEnglish(address) ? 'en-US' : 'zh-CN'
}
