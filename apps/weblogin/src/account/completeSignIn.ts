import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { getCurrentUserSchoolInfo, getOldSystemToken } from '../api/session'
import type { TokenReply } from '../api/types'
import { webviewBridge } from '../shell/bridge'
import { isInHost } from '../shell/bridge/hosts'
import { t } from '../shell/locale/i18n'
import { useAccessStore } from '../shell/stores/access'
import { useUserStore } from '../shell/stores/user'
import { useMessage } from '../shell/useMessage'

export enum SignInOutcome {
  /** The reply lacked a token; nothing was stored. */
  NoTokens = 'NoTokens',
  /** The old system gave no token; the host got nothing, and the new tokens stay stored. */
  NoOldToken = 'NoOldToken',
  HandedOver = 'HandedOver',
  /** The host didn't take the session, and the teacher has been told. */
  Refused = 'Refused',
  /** The session is complete, but nobody is there to take it. */
  NoHost = 'NoHost',
  /** A later sign-in has begun meanwhile. */
  Overtaken = 'Overtaken',
}

const refusalMs = 50

/** Counts the sign-ins that the teachers before this page have begun. */
let begun = 0

/**
 * Every sign-in goes through here: the tokens that its request brings become a whole session, and the host gets it.
 * One that is given up for another may still end, and then later: from the next one on it hands over nothing.
 */
export async function completeSignIn(
  requestTokens: () => Promise<TokenReply | undefined>,
  oldTokenFailureText = t('auth.resetPw.getOldTokenFailed'),
): Promise<SignInOutcome> {
  const own = ++begun
  const { access_token: accessToken, refresh_token: refreshToken } = await requestTokens() ?? {}
  if (own !== begun) return SignInOutcome.Overtaken
  if (!accessToken || !refreshToken) return SignInOutcome.NoTokens
  const access = useAccessStore()
  access.setAccessToken(accessToken)
  access.setRefreshToken(refreshToken)

  const oldToken = await getOldSystemToken(accessToken)
  if (own !== begun) return SignInOutcome.Overtaken
  if (!oldToken) {
    useMessage().error(oldTokenFailureText)
    return SignInOutcome.NoOldToken
  }
  const userInfo = await getCurrentUserSchoolInfo(accessToken)
  if (own !== begun) return SignInOutcome.Overtaken

  access.setOldAccessToken(oldToken)
  useUserStore().setUserInfo(userInfo)
  if (!isInHost()) return SignInOutcome.NoHost
  // The host may close the page at once, or never answer: only a refusal in the same moment counts.
  const isTaken = await inTime(handOver(JSON.stringify(userInfo), accessToken, oldToken), refusalMs, () => true)
  return isTaken ? SignInOutcome.HandedOver : SignInOutcome.Refused
}

export function isSignedIn(outcome: SignInOutcome): boolean {
  return outcome === SignInOutcome.HandedOver || outcome === SignInOutcome.NoHost
}

async function handOver(...session: Parameters<typeof webviewBridge.loginSuccess>): Promise<boolean> {
  try {
    await webviewBridge.loginSuccess(...session)
    return true
  } catch (error) {
    logFailure('hand the session to the host', error)
    useMessage().error(t('auth.login.loginFailed'))
    return false
  }
}
