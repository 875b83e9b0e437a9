import { findHostKind } from '@teaching/host'
import { findSession, keepInTab, readTabSession, teacherOf } from '@teaching/session/tabSession'
import { defineStore } from 'pinia'
import { isEmbedded } from '../surroundings'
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
  state: (): UserState => ({ userInfo: undefined, ...beginSession() }),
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
      const known = keepToken(token)
      const owner = teacher ?? known
      if (owner || token !== this.token) this.teacher = owner
      this.token = token ?? ''
      localStorage.setItem('TOKEN', JSON.stringify(token ?? ''))
    },
  },
})

export const useUserStoreWithOut = () => useUserStore(stores)

/** Hosts and the teacher space hand over their session. In a tab of its own the page has that of the tab. */
export const isOwnTab = () => !isEmbedded && !findHostKind()

function beginSession(): Pick<UserState, 'token' | 'teacher'> {
  const session = isOwnTab() ? readTabSession() : undefined
  return { token: session?.oldSystemToken ?? '', teacher: teacherOf(session) }
}

/** Keeps the token for the tab, and answers whose it is, where that is known. */
function keepToken(token: string | undefined): string | undefined {
  if (!token || !isOwnTab()) return undefined
  const session = findSession({ oldSystemToken: token }) ?? { token: '', oldSystemToken: token, userInfo: null }
  keepInTab(session)
  return teacherOf(session)
}

/** The token that the last page has left; a getter would keep the first answer. */
function readStoredToken(): string | undefined {
  const stored = readStored('TOKEN')
  return stored === undefined ? undefined : String(stored ?? '')
}

function readStored(key: string): unknown {
  const text = localStorage.getItem(key)
  if (text === null) return undefined
  try {
    return JSON.parse(text) as unknown
  } catch {
    // Older pages left the text "undefined" for an absent value.
    return ''
  }
}
