import type { LocaleSetting } from './localeSetting'

const key = 'LOCALE__'

/** Nothing when the key is absent or holds what nobody can read. */
export function readStoredLocale(): Partial<LocaleSetting> | undefined {
  const text = localStorage.getItem(key)
  if (text === null) return undefined
  try {
    const stored: unknown = JSON.parse(text)
    if (typeof stored === 'object' && stored !== null) return stored
  } catch {
    // Told below, like every other text that isn't a record.
  }
  console.warn('解析本地语言设置失败，使用默认设置:', key)
  return undefined
}

export function storeLocale(settings: Partial<LocaleSetting>): void {
  localStorage.setItem(key, JSON.stringify(settings))
}
