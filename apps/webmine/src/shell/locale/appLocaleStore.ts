import { defineStore } from 'pinia'
import { defaultLocaleSettings, type LocaleSettings } from './localeSettings'

/** Other apps that run on the same origin read and write this key too. */
const LOCALE_KEY = 'LOCALE'

function readLocaleSettings(): LocaleSettings {
  const standard = { ...defaultLocaleSettings }
  const stored = localStorage.getItem(LOCALE_KEY)
  if (stored === null) return standard
  try {
    return { ...standard, ...JSON.parse(stored) as Partial<LocaleSettings> }
  } catch {
    console.warn(`The stored "${LOCALE_KEY}" is not readable`)
    localStorage.removeItem(LOCALE_KEY)
    return standard
  }
}

/** Records the current locale for its readers. The start locale comes from the browser, not from here. */
export const useAppLocaleStore = defineStore('app-locale', {
  state: () => ({ localInfo: readLocaleSettings() }),
  getters: {
    getShowPicker: (state): boolean => state.localInfo.showPicker === true,
    getLocale: (state): string => state.localInfo.locale || defaultLocaleSettings.locale,
  },
  actions: {
    setLocaleInfo(info: Partial<LocaleSettings>) {
      this.localInfo = { ...this.localInfo, ...info }
      localStorage.setItem(LOCALE_KEY, JSON.stringify(this.localInfo))
    },
  },
})
