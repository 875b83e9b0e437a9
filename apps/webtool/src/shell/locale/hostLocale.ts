const hostLocales: Record<string, string> = {
  ar: 'ar-SA',
  bn: 'bn-BD',
  en: 'en-US',
  es: 'es-ES',
  fr: 'fr-FR',
  hi: 'hi-IN',
  in: 'id-ID',
  id: 'id-ID',
  ja: 'ja-JP',
  ko: 'ko-KR',
  ms: 'ms-MY',
  ru: 'ru-RU',
  th: 'th-TH',
  vi: 'vi-VN',
  zh: 'zh-CN',
  'zh-Hans': 'zh-CN',
  'zh-Hant': 'zh-TW',
}

/** The locale that a host's short language code names; any other code stands for itself. */
export function localeOfHost(code: string): string {
  return hostLocales[code] ?? code
}
