import { logFailure } from '@teaching/failure-log'
import { findSession, keepInTab, readLastSession, readTabSession } from '@teaching/session/tabSession'
import { defineStore } from 'pinia'
import { type Ref, ref, watch } from 'vue'
import { loadForPress } from '../../ui/loadLater'
import { persistOptions } from '../persistOptions'
import type { RefreshReply } from '../services/signIn/tokens'
import type { SignInForm } from '../services/signIn/whiteWare'
import { hasComeLate, stopExpecting } from './sessionReady'
import { OLD_SYSTEM_TOKEN_KEY, REFRESH_TOKEN_KEY, TOKEN_KEY, tokenStorage } from './tokenStorage'

/** The signed-in teacher, with the fields that the app reads. Hosts and services add others. */
export interface UserRecord {
  userId?: number | string
  newUserId?: string
  userName?: string
  telephone?: string
  userIconPath?: string
  schoolId?: number | string | null
  schoolDtoList?: { schoolId: number | string }[]
  [field: string]: unknown
}

/** A USB drive in the host. One that is bound holds the key that signs its teacher in. */
export interface UsbDriveRecord {
  key: string
  /** The key holds a credential for the new sign-in. */
  isNewLogin?: boolean | string
  usbCode: string
  usbName: string
  path: string
}

/** What a sign-in gives. */
export interface Session {
  token: string
  /** Some ways to sign in give none. */
  refreshToken?: string
  oldSystemToken: string
  userInfo: UserRecord | null
}

interface UserInfoState extends Required<Session> {
  usbList: UsbDriveRecord[]
}

/** Signing in and out needs services, and these need this store: they load when the teacher asks for them. */
const sessionActions = () => import('./sessionActions')

const storageKey = 'userInfo'

/** The access token that this tab had last. */
let lastToken = ''

/** The tab keeps its session, and new tabs begin with it unless somebody else has signed in since. */
const tabStorage = {
  getItem(): string | null {
    const session = readTabSession()
    lastToken = session?.token ?? ''
    return session ? JSON.stringify(session) : null
  },
  setItem(key: string, text: string): void {
    const session = JSON.parse(text) as Session
    // One that is known has begun in another tab, and somebody else may have signed in since.
    const hasBegun = session.token !== '' && session.token !== lastToken && !findSession({ token: session.token })
    keepInTab(session)
    const found = readLastSession()?.token
    if (!found || found === lastToken || hasBegun) localStorage.setItem(key, text)
    lastToken = session.token
  },
}

/**
 * The session: one access token, one old-system token and the teacher's record. Requests take the tokens from here.
 */
export const useUserInfoStore = defineStore('userInfo', {
  state: (): UserInfoState => ({ token: '', refreshToken: '', oldSystemToken: '', userInfo: null, usbList: [] }),
  getters: {
    schoolId: (state): number | string => state.userInfo?.schoolId || 0,
  },
  actions: {
    updateToken(token: string) {
      this.token = token
      tokenStorage.set(TOKEN_KEY, token)
    },
    updateRefreshToken(token: string) {
      this.refreshToken = token
      tokenStorage.set(REFRESH_TOKEN_KEY, token)
    },
    updateOldSystemToken(token: string) {
      this.oldSystemToken = token
      tokenStorage.set(OLD_SYSTEM_TOKEN_KEY, token)
    },
    clearToken() {
      this.updateToken('')
    },
    clearRefreshToken() {
      this.updateRefreshToken('')
    },
    clearOldSystemToken() {
      this.updateOldSystemToken('')
    },
    updateSchoolId(schoolId: number | string) {
      if (this.userInfo) this.userInfo.schoolId = schoolId
      tokenStorage.set('schoolId', String(schoolId))
    },
    updateUserIconPath(path: string) {
      if (this.userInfo) this.userInfo.userIconPath = path
      tokenStorage.set('userIconPath', path)
    },
    setUserInfo(record: UserRecord | null) {
      this.userInfo = record
    },
    /** The first three count. Hosts may list an empty place, too. */
    setUsbInfo(usbList: UsbDriveRecord[]) {
      this.usbList = usbList.filter(Boolean).slice(0, 3)
    },
    setTokenFromRoute(token: string, oldSystemToken: string) {
      if (token) this.updateToken(token)
      if (oldSystemToken) this.updateOldSystemToken(oldSystemToken)
    },
    /** Takes a session as a whole: one teacher's tokens never stand beside another's. */
    setSession({ token, refreshToken = '', oldSystemToken, userInfo }: Session) {
      this.setUserInfo(userInfo)
      this.updateOldSystemToken(oldSystemToken)
      this.updateRefreshToken(refreshToken)
      this.updateToken(token)
      if (token) stopExpecting()
    },
    /** Ends the session on this page; the drives stay. */
    clear() {
      this.setSession({ token: '', oldSystemToken: '', userInfo: null })
      // Where the teaching tools have been open inside the page, they have kept theirs.
      for (const storage of [localStorage, sessionStorage]) {
        for (const key of ['TOKEN', 'USER_INFO']) storage.removeItem(key)
      }
    },
    async renewToken(): Promise<RefreshReply> {
      return (await sessionActions()).renewToken()
    },
    async reGetOldSystemToken(): Promise<void> {
      return (await sessionActions()).reGetOldSystemToken()
    },
    /** Resolves false when the services let the teacher in without handing over a session. */
    async login(form: SignInForm, isEmail = false): Promise<boolean> {
      return (await sessionActions()).login(form, isEmail)
    },
    /** Never rejects; false leaves the session as it was. */
    async logout(): Promise<boolean> {
      const actions = await loadForPress(sessionActions).catch((error: unknown) => logFailure('load the session actions', error))
      return actions?.logout() ?? false
    },
  },
  // The keys of the drives sign a teacher in: they stay out of the storage.
  persist: { ...persistOptions(storageKey, ['token', 'refreshToken', 'oldSystemToken', 'userInfo']), storage: tabStorage },
})

/**
 * The host may hand over another teacher, whose work is another: pages that stand below this key begin anew then.
 * So do pages that have given up waiting for the host's session when it comes. Signing in again is nothing new.
 */
export function useTeacherKey(): Ref<number> {
  const key = ref(1)
  const session = useUserInfoStore()
  let teacherId = session.userInfo?.userId
  watch(() => session.userInfo?.userId, (id) => {
    if (!id) return
    if (teacherId && id !== teacherId) key.value++
    teacherId = id
  })
  watch(hasComeLate, () => { key.value++ })
  return key
}
