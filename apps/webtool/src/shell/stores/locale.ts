/*
 * Holds the locale choice and writes each change made through its action to local storage, where
 * the next page load reads it.
 */
import { defineStore } from 'pinia'
import { defaultLocaleSetting, type LocaleSetting } from '../locale/localeSetting'
import { stores } from './container'

const storageKey = 'LOCALE'

function readLocaleSetting(): LocaleSetting {
  const text = localStorage.getItem(storageKey)
  // A clone, so that changes to the state can't reach the shared defaults.
  if (text === null) return structuredClone(defaultLocaleSetting)
  try {
    return JSON.parse(text) as LocaleSetting
  } catch (error) {
    console.warn('Failed to parse locale setting from localStorage:', error)
    localStorage.removeItem(storageKey)
    return structuredClone(defaultLocaleSetting)
  }
}

export const useLocaleStore = defineStore('app-locale', {
  state: () => ({ localInfo: readLocaleSetting() }),
  getters: {
    // A stored "null" parses without an error, so the state itself may be null here; the answer is
    // then zh-CN.
    getLocale: (state) => state.localInfo?.locale ?? 'zh-CN',
  },
  actions: {
    setLocaleInfo(change: Partial<LocaleSetting>) {
      this.localInfo = { ...this.localInfo, ...change }
      localStorage.setItem(storageKey, JSON.stringify(this.localInfo))
    },
  },
})

export const useLocaleStoreWithOut = () => useLocaleStore(stores)
