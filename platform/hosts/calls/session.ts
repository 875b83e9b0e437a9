import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'
import { settingsOfScreen } from './pickers.ts'

/** The token, and the settings of the screen that opens if it has any. */
function tokenAndSettings(host: HostPage, token: string): string[] {
  const settings = settingsOfScreen(host)
  return settings ? [token, settings] : [token]
}

/** 1 asks for the old-system token, 0 for the access token. The windows of the teaching tools get a list on Windows. */
function getToken(host: HostPage, type: number): string | string[] {
  const token = type === 0 ? host.state.newToken : host.state.oldToken
  return host.kind === 'Windows' && host.app === 'webtool' ? tokenAndSettings(host, token) : token
}

function loginSuccess(host: HostPage, userInfo: string, newToken: string, oldToken: string): void {
  host.remember({ userInfo, newToken, oldToken })
}

/** "1": the session has ended; "0": the teacher signed out. The first window to say so brings up the sign-in. */
function loginFailure(host: HostPage): void {
  const wasSignedIn = host.state.newToken !== ''
  host.remember({ userInfo: '', newToken: '', oldToken: '' })
  if (wasSignedIn) host.openWindow(host.addressOf(host.app.startsWith('webtest') ? 'webtestlogin' : 'weblogin'))
  // The teacher space is nothing without a session; a lesson in the other windows goes on.
  if (host.isTeacherSpace) host.closeWindow()
}

export default defineHostFeature({
  calls: {
    getToken: { run: getToken, signal: true },
    GetToken: { run: (host) => tokenAndSettings(host, host.state.oldToken), kinds: ['Windows'] },
    getUserInfo: { run: (host) => host.state.userInfo, signal: true },
    loginSuccess,
    loginFailure,
    LoginFailure: { run: loginFailure, kinds: ['Windows'] },
    OnExitLogin: { run: loginFailure, kinds: ['Windows'] },
  },
  qtProperties: {
    oldToken: (host) => host.state.oldToken,
    newToken: (host) => host.state.newToken,
    sessionUser: (host) => host.state.userInfo,
  },
})
