import { logFailure } from '@teaching/failure-log'
import { useToast } from '../../ui/useToast'
import { encryptCredential } from '../http/ciphers'
import { judgeReply } from '../http/envelopes'
import { tellUntoldFailure } from '../http/tellUntoldFailure'
import { acquireOldSystemToken, exitLogin, getAuthorization, getMailAuthorization, refreshAccessToken, type RefreshReply } from '../services/signIn/tokens'
import { type SignInForm, whiteWareDoLogin } from '../services/signIn/whiteWare'
import { loginSuccess } from './hostCalls'
import { REFRESH_TOKEN_KEY, tokenStorage } from './tokenStorage'
import { useUserInfoStore } from './userInfoStore'

/** The actions of the `userInfo` store that talk to services. */

export async function renewToken(): Promise<RefreshReply> {
  const session = useUserInfoStore()
  try {
    const reply = await refreshAccessToken(tokenStorage.get(REFRESH_TOKEN_KEY), tokenStorage.get('basicAuth'))
    session.updateToken(reply.access_token)
    session.updateRefreshToken(reply.refresh_token)
    return reply
  } catch (error) {
    const { msg } = Object(error) as { msg?: string }
    if (msg && judgeReply(error).kind === 'fine') useToast().error(msg)
    throw error
  }
}

export async function reGetOldSystemToken(): Promise<void> {
  const session = useUserInfoStore()
  const telephone = session.userInfo?.telephone
  if (!telephone) throw new Error('用户信息中没有手机号')
  const { data } = await acquireOldSystemToken(encryptCredential(String(telephone)))
  session.updateOldSystemToken(data ?? '')
}

/** The old system knows the password, the new one then authorises whom it names. */
export async function login(form: SignInForm, isEmail: boolean): Promise<boolean> {
  const { data: known } = await whiteWareDoLogin(form)
  if (!known?.token) return false
  const authorize = isEmail ? getMailAuthorization : getAuthorization
  const systemType = String(form.systemType)
  const { data: authorized } = await authorize({
    ...encryptCredential(String(isEmail ? form.email : known.sessionUser.telephone)),
    systemType,
    versionNumber: form.versionNumber,
    sourceType: systemType === '6' ? '16' : systemType,
  })
  if (!authorized?.access_token) return false
  const record = { ...known.sessionUser }
  if (authorized.user_id) record.newUserId = String(authorized.user_id)
  useUserInfoStore().setSession({ token: authorized.access_token, oldSystemToken: known.token, userInfo: record })
  loginSuccess(JSON.stringify(record), authorized.access_token, known.token)
    .catch((error: unknown) => logFailure('hand the session to the host', error))
  return true
}

export async function logout(): Promise<boolean> {
  try {
    const { state } = await exitLogin()
    if (state !== '1') return false
  } catch (error) {
    logFailure('sign out', error)
    tellUntoldFailure(error)
    return false
  }
  useUserInfoStore().clear()
  return true
}
