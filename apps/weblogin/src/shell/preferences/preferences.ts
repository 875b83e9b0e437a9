import { reactive, watch } from 'vue'

export interface Preferences {
  app: {
    name: string
    locale: string
    dynamicTitle: boolean
    enableRefreshToken: boolean
    /** What an expired session shows: a dialog over the screen, or the sign-in page. */
    loginExpiredMode: 'modal' | 'page'
    accessMode: 'frontend' | 'backend'
  }
  theme: { mode: 'light' | 'dark' }
}

export const preferences = reactive<Preferences>({
  app: {
    name: 'Velmo-Auth',
    locale: 'zh-CN',
    dynamicTitle: true,
    enableRefreshToken: false,
    loginExpiredMode: 'page',
    accessMode: 'frontend',
  },
  theme: { mode: 'light' },
})

const writeDelayMs = 150

/** Takes over what an earlier visit left, and keeps it up to date from then on. */
export function initPreferences(namespace: string): void {
  const key = `${namespace}-preferences`
  const stored = read(key)
  Object.assign(preferences.app, stored?.app)
  Object.assign(preferences.theme, stored?.theme)

  let timer: ReturnType<typeof setTimeout> | undefined
  watch(preferences, () => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      write(key, preferences)
      write(`${key}-locale`, preferences.app.locale)
      write(`${key}-theme`, preferences.theme.mode)
    }, writeDelayMs)
  })
}

function read(key: string): Partial<Preferences> | undefined {
  try {
    return (JSON.parse(localStorage.getItem(key) ?? 'null') as { value?: Partial<Preferences> } | null)?.value
  } catch {
    return undefined
  }
}

function write(key: string, value: unknown): void {
  localStorage.setItem(key, JSON.stringify({ value }))
}
