import { defineStore } from 'pinia'
import { type LocaleSetting, localeSetting } from './localeSetting'
import { readStoredLocale, storeLocale } from './storedLocale'

/** What the debug drawer knows and records of the locale; it starts with what the last visit left. */
export const useLocaleStore = defineStore('locale', {
  state: () => ({ localInfo: readStoredLocale() ?? { ...localeSetting } }),
  getters: {
    getShowPicker: ({ localInfo }): boolean => localInfo.showPicker === true,
    getLocale: ({ localInfo }): string => localInfo.locale || localeSetting.locale,
  },
  actions: {
    setLocaleInfo(info: Partial<LocaleSetting>) {
      this.localInfo = { ...this.localInfo, ...info }
      storeLocale(this.localInfo)
    },
    initLocale() {
      this.setLocaleInfo({ ...localeSetting, ...this.localInfo })
    },
  },
})
