import { findSession } from '@teaching/session/tabSession'
import { getTokensFromRoute, withoutTokens } from './addressTokens'
import { type Session, useUserInfoStore } from './userInfoStore'

/** Begins with the tokens of the page's address, or else with the session that the tab has. A host replaces either by its own. */
export function beginSession(): void {
  const session = useUserInfoStore()
  const tokens = getTokensFromRoute()
  if (!tokens.token && !tokens.oldSystemToken) return session.setSession(session)
  session.setSession({ ...tokens, userInfo: null, ...findSession(tokens) as Session | undefined })
  console.info('Took the tokens of the address')
  history.replaceState(history.state, '', withoutTokens(location.href))
}
