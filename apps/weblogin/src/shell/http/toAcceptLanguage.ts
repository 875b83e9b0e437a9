const known = ['zh', 'en', 'ja', 'ko', 'fr', 'de', 'es', 'it', 'pt', 'ru', 'ar', 'th', 'vi', 'id', 'ms', 'hi', 'bn']

/** "zh-CN" becomes "zh-CN,zh;q=0.9"; the service knows the traditional Chinese locales by their full code only. */
export function toAcceptLanguage(locale: string): string {
  const language = locale.split('-')[0]!
  const isKnown = known.includes(language) && (language !== 'zh' || locale === 'zh-CN')
  if (!locale) return ''
  return isKnown ? `${locale},${language};q=0.9` : `${locale};q=0.9`
}
