import { findHostKind } from '@teaching/host'
import { getTokensFromRoute, withoutTokens } from './addressTokens'
import { OLD_SYSTEM_TOKEN_KEY, REFRESH_TOKEN_KEY, TOKEN_KEY, tokenStorage } from './tokenStorage'
import { useUserInfoStore } from './userInfoStore'

/** Stores the tokens of the page's address. */
export function takeAddressTokens(): void {
  const { token, oldSystemToken } = getTokensFromRoute()
  if (token) tokenStorage.set(TOKEN_KEY, token)
  if (oldSystemToken) tokenStorage.set(OLD_SYSTEM_TOKEN_KEY, oldSystemToken)
  if (!token && !oldSystemToken) return
  console.info('Took the tokens of the address')
  history.replaceState(history.state, '', withoutTokens(location.href))
}

/**
 * In a plain browser a new tab has no tokens yet, while the store remembers the last session. The tab's own
 * tokens go before the remembered ones, and a remembered teacher doesn't go with somebody else's token.
 */
export function restoreBrowserSession(): void {
  if (findHostKind()) return
  const session = useUserInfoStore()
  const token = tokenStorage.get(TOKEN_KEY)
  if (token && session.token && token !== session.token) session.setUserInfo(null)
  session.updateToken(token || session.token)
  session.updateOldSystemToken(tokenStorage.get(OLD_SYSTEM_TOKEN_KEY) || session.oldSystemToken)
  session.updateRefreshToken(tokenStorage.get(REFRESH_TOKEN_KEY) || session.refreshToken)
}
