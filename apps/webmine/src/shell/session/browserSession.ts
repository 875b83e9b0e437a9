import { detectWebviewEnv } from '../host/webviewStore'
import { getTokensFromRoute, withoutTokens } from './addressTokens'
import { OLD_SYSTEM_TOKEN_KEY, REFRESH_TOKEN_KEY, TOKEN_KEY, tokenStorage, USER_INFO_KEY } from './tokenStorage'
import { type UserRecord, useUserInfoStore } from './userInfoStore'

/** Stores the tokens of the page's address. */
export function takeAddressTokens(): void {
  const { token, oldSystemToken } = getTokensFromRoute()
  if (token) tokenStorage.set(TOKEN_KEY, token)
  if (oldSystemToken) tokenStorage.set(OLD_SYSTEM_TOKEN_KEY, oldSystemToken)
  if (!token && !oldSystemToken) return
  // Nobody knows whose they are.
  tokenStorage.set(USER_INFO_KEY, '')
  console.info('Took the tokens of the address')
  history.replaceState(history.state, '', withoutTokens(location.href))
}

/**
 * In a plain browser a new tab has no tokens yet, while the store remembers the last session. The tab's own
 * tokens and teacher go before the remembered ones, which may be somebody else's.
 */
export function restoreBrowserSession(): void {
  if (detectWebviewEnv()) return
  const session = useUserInfoStore()
  const token = tokenStorage.get(TOKEN_KEY)
  if (token && session.token && token !== session.token) session.setUserInfo(JSON.parse(tokenStorage.get(USER_INFO_KEY) || 'null') as UserRecord | null)
  // A reload asks whose the tab's tokens are, also when it has got them from the store.
  if (!token) session.setUserInfo(session.userInfo)
  session.updateToken(token || session.token)
  session.updateOldSystemToken(tokenStorage.get(OLD_SYSTEM_TOKEN_KEY) || session.oldSystemToken)
  session.updateRefreshToken(tokenStorage.get(REFRESH_TOKEN_KEY) || session.refreshToken)
}
