import { defineStore } from 'pinia'
import { stores } from './container'

export interface UserInfo {
  userId?: number | string
  userName?: string
  userIconPath?: string
  [field: string]: unknown
}

interface UserState {
  userInfo: UserInfo | undefined
  token: string
  /** Whose token it is, where the host has said so. */
  teacher: string | undefined
}

/** The teacher and the token that every request carries. Both outlast the page in local storage. */
export const useUserStore = defineStore('user', {
  state: (): UserState => ({ userInfo: undefined, token: '', teacher: undefined }),
  getters: {
    getUserInfo: (state) => state.userInfo ?? readStored('USER_INFO') as UserInfo | undefined,
    getToken: (state) => state.token || readStoredToken(),
  },
  actions: {
    setUserInfo(userInfo: UserInfo) {
      this.userInfo = userInfo
      localStorage.setItem('USER_INFO', JSON.stringify(userInfo))
    },
    setToken(token: string | undefined, teacher?: string) {
      if (teacher || token !== this.token) this.teacher = teacher
      this.token = token ?? ''
      localStorage.setItem('TOKEN', JSON.stringify(token ?? ''))
      // Another tab of the browser may leave another teacher's in the common storage.
      if (!window._webview) sessionStorage.setItem('TOKEN', JSON.stringify(token ?? ''))
    },
  },
})

export const useUserStoreWithOut = () => useUserStore(stores)

/** The token that the last page has left; a getter would keep the first answer. */
export function readStoredToken(): string | undefined {
  const stored = readStored('TOKEN')
  return stored === undefined ? undefined : String(stored ?? '')
}

function readStored(key: string): unknown {
  const text = sessionStorage.getItem(key) ?? localStorage.getItem(key)
  if (text === null) return undefined
  try {
    return JSON.parse(text) as unknown
  } catch {
    // Older pages left the text "undefined" for an absent value.
    return ''
  }
}
