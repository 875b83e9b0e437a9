/** Local storage whose values are JSON texts. */
const storage = {
  get<Value>(key: string): Value | null {
    const text = localStorage.getItem(key)
    return text === null ? null : JSON.parse(text) as Value
  },
  set(key: string, value: unknown): void {
    localStorage.setItem(key, JSON.stringify(value))
  },
  remove(key: string): void {
    localStorage.removeItem(key)
  },
}

const isLogin = {
  validation: (): boolean => Boolean(storage.get('token')),
}

export const $util = { storage, isLogin }

declare module 'vue' {
  interface ComponentCustomProperties {
    $util: typeof $util
  }
}
