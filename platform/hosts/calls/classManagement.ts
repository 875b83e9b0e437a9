import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

/**
 * Class management asks only the Android host for its session. The others, and whoever opened it in a plain
 * browser, have put theirs into the page's storage, as JSON text.
 */
function storeSession(host: HostPage): void {
  if (host.app !== 'webtoolclassmanagement' || host.kind === 'Android') return
  const { oldToken, userInfo } = host.state
  store('token', oldToken && JSON.stringify(oldToken))
  // On Windows the page asks for the user by the token.
  if (host.kind !== 'Windows' || !userInfo) store('loginData', userInfo)
}

function store(key: string, value: string): void {
  if (value) localStorage.setItem(key, value)
  else localStorage.removeItem(key)
}

export default defineHostFeature({
  prepare: storeSession,
  stateChanged(host, change) {
    if ('oldToken' in change) storeSession(host)
  },
})
