/**
 * The locale choice and its defaults, from which the message catalogue and the locale store start.
 */
export interface LocaleSetting {
  locale: string
  fallback: string
  availableLocales: string[]
  showPicker: boolean
}

export const defaultLocaleSetting: LocaleSetting = {
  locale: 'zh-CN',
  fallback: 'en-US',
  availableLocales: ['zh-CN', 'en-US'],
  showPicker: true,
}
