import { keepInTab, readTabSession } from '@teaching/session/tabSession'

export const TOKEN_KEY = 'ZMB_TOKEN'
export const REFRESH_TOKEN_KEY = 'ZMB_REFRESH_TOKEN'
export const OLD_SYSTEM_TOKEN_KEY = 'ZMB_OLD_SYSTEM_TOKEN'

/** Copies of the tokens for whoever looks for them here by their names. The app itself takes its session from the store. */
export const tokenStorage = {
  get: (key: string): string => sessionStorage.getItem(key) ?? '',
  set: (key: string, value: string): void => sessionStorage.setItem(key, value),
  /** Whose tab it is stays known: a reload must not make another teacher's of it. */
  clear(): void {
    const session = readTabSession()
    sessionStorage.clear()
    if (session) keepInTab(session)
  },
}
