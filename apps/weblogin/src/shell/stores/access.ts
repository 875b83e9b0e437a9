/*
 * Holds the tokens, rights, menus and lock state of the session in one Pinia store. Callers change
 * it through plain setters, and the persistence plugin writes the picked fields to storage. Menus,
 * routes, `isAccessChecked` and `loginExpired` aren't picked, so they start from their defaults
 * after a reload.
 */
import { defineStore } from 'pinia'

export interface MenuRecord {
  path: string
  children?: MenuRecord[]
  [field: string]: unknown
}

interface AccessState {
  /** Bearer token of the authentication service. */
  accessToken: string | null
  /** Token of the old cloud-class system. */
  oldAccessToken: string | null
  refreshToken: string | null
  accessCodes: string[]
  accessMenus: MenuRecord[]
  accessRoutes: unknown[]
  /**
   * Starts false on each page load, since the routes and menus it goes with aren't kept either.
   */
  isAccessChecked: boolean
  isLockScreen: boolean
  lockScreenPassword?: string
  loginExpired: boolean
}

/** A stored record. It has room for menus, rights and a lock, though no page here gives any. */
export const useAccessStore = defineStore('core-access', {
  state: (): AccessState => ({
    accessToken: null,
    oldAccessToken: null,
    refreshToken: null,
    accessCodes: [],
    accessMenus: [],
    accessRoutes: [],
    isAccessChecked: false,
    isLockScreen: false,
    lockScreenPassword: undefined,
    loginExpired: false,
  }),
  actions: {
    setAccessToken(token: string | null) { this.accessToken = token },
    setOldAccessToken(token: string | null) { this.oldAccessToken = token },
    setRefreshToken(token: string | null) { this.refreshToken = token },
    setAccessCodes(codes: string[]) { this.accessCodes = codes },
    setAccessMenus(menus: MenuRecord[]) { this.accessMenus = menus },
    setAccessRoutes(routes: unknown[]) { this.accessRoutes = routes },
    setIsAccessChecked(checked: boolean) { this.isAccessChecked = checked },
    setLoginExpired(expired: boolean) { this.loginExpired = expired },
    // The flag and the password are set together and both persist, so a reload doesn't lift the
    // lock.
    lockScreen(password: string) {
      this.isLockScreen = true
      this.lockScreenPassword = password
    },
    // Clears both fields, so that no password outlives its lock.
    unlockScreen() {
      this.isLockScreen = false
      this.lockScreenPassword = undefined
    },
    getMenuByPath(path: string): MenuRecord | undefined {
      return findMenu(this.accessMenus, path)
    },
  },
  persist: {
    pick: ['accessToken', 'oldAccessToken', 'refreshToken', 'accessCodes', 'isLockScreen', 'lockScreenPassword'],
  },
})

/**
 * Searches depth first and returns the first match. Paths are compared whole and not joined to the
 * parent's: for "/a/b", a menu "/a" doesn't match, so its children are searched, and a child must
 * itself be named "/a/b".
 */
function findMenu(menus: MenuRecord[], path: string): MenuRecord | undefined {
  for (const menu of menus) {
    const found = menu.path === path ? menu : findMenu(menu.children ?? [], path)
    if (found) return found
  }
  return undefined
}
