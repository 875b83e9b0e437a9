import { logFailure } from '@teaching/failure-log'
import { eventBus } from '../eventBus'
import { setClientSession } from '../http/clientSession'
import { loginFailure } from './hostCalls'
import { sessionReady } from './sessionReady'
import { OLD_SYSTEM_TOKEN_KEY, TOKEN_KEY, tokenStorage } from './tokenStorage'
import { useUserInfoStore } from './userInfoStore'

/** Ties the session to the HTTP client: requests carry it, and on every page it ends when a service says so. */
export function connectSession(): void {
  setClientSession({
    ready: sessionReady,
    token: () => tokenStorage.get(TOKEN_KEY),
    oldSystemToken: () => tokenStorage.get(OLD_SYSTEM_TOKEN_KEY),
    schoolId: () => useUserInfoStore().schoolId,
    dropTokens: tokenStorage.clear,
  })
  eventBus.on('home.showLoginDialog', endSession)
}

let isHandedBack = false

/** Forgets a session that is over, and hands the teacher back to the host: once, however many calls find it over. */
function endSession(): void {
  const session = useUserInfoStore()
  if (isHandedBack && !session.token) return
  isHandedBack = true
  session.clear()
  tokenStorage.clear()
  loginFailure('1').catch((error: unknown) => logFailure('hand the teacher back to the host', error))
}
