import { LocaleCode } from './LocaleCode'

/** Hosts name a language alone, say "in" for Indonesian, and name Chinese by its script. */
const localesByHostCode: Record<string, string> = { in: LocaleCode.ID_ID, 'zh-hans': LocaleCode.ZH_CN, 'zh-hant': LocaleCode.ZH_TW, zh: LocaleCode.ZH_CN }

for (const code of Object.values(LocaleCode)) {
  localesByHostCode[code.toLowerCase()] = code
  localesByHostCode[code.split('-')[0]!] ??= code
}

/** The locale that a host means by its code. Any other code stands for itself. */
export function localeOfHost(code: unknown): string {
  const text = String(code ?? '')
  return localesByHostCode[text.replaceAll('_', '-').toLowerCase()] ?? text
}
