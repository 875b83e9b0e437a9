import { logFailure } from '@teaching/failure-log'
import { getCurrentUserSchoolInfo, getOldSystemToken } from '../api/session'
import { webviewBridge } from '../shell/bridge'
import { isInHost } from '../shell/bridge/hosts'
import { t } from '../shell/locale/i18n'
import { useAccessStore } from '../shell/stores/access'
import { useUserStore } from '../shell/stores/user'
import { useMessage } from '../shell/useMessage'

export enum SignInOutcome {
  /** The reply lacked a token; nothing was stored. */
  NoTokens = 'NoTokens',
  /** The old system gave no token; the host got nothing. */
  NoOldToken = 'NoOldToken',
  HandedOver = 'HandedOver',
  /** The session is complete, but nobody is there to take it. */
  NoHost = 'NoHost',
}

/** Every sign-in ends here: the two tokens become a whole session, and the host gets it. */
export async function completeSignIn(
  accessToken: string,
  refreshToken: string,
  oldTokenFailureText = t('auth.resetPw.getOldTokenFailed'),
): Promise<SignInOutcome> {
  if (!accessToken || !refreshToken) return SignInOutcome.NoTokens
  const access = useAccessStore()
  const user = useUserStore()
  // The next requests take their bearer token from the store, and must not name the last teacher's school.
  access.setAccessToken(accessToken)
  access.setRefreshToken(refreshToken)
  user.setUserInfo(null)

  const oldToken = await getOldSystemToken()
  if (!oldToken) {
    useMessage().error(oldTokenFailureText)
    return SignInOutcome.NoOldToken
  }
  access.setOldAccessToken(oldToken)

  const userInfo = await getCurrentUserSchoolInfo()
  user.setUserInfo(userInfo)
  if (!isInHost()) return SignInOutcome.NoHost
  void handOver(JSON.stringify(userInfo), accessToken, oldToken)
  return SignInOutcome.HandedOver
}

/** Nobody waits for the host, which may close the page at once. Only a refusal is told. */
async function handOver(...session: Parameters<typeof webviewBridge.loginSuccess>): Promise<void> {
  try {
    await webviewBridge.loginSuccess(...session)
  } catch (error) {
    logFailure('hand the session to the host', error)
    useMessage().error(t('auth.login.loginFailed'))
  }
}
