/*
 * Renews tokens and signs the teacher in and out by calling the services and putting their answers
 * into the session store. The store's actions of the same names load this module and delegate to
 * it. Failures of `logout` end as false, while the other functions let theirs reach the caller.
 */
import { logFailure } from '@teaching/failure-log'
import { useToast } from '../../ui/useToast'
import { encryptCredential } from '../http/ciphers'
import { judgeReply } from '../http/envelopes'
import { tellUntoldFailure } from '../http/tellUntoldFailure'
import { acquireOldSystemToken, exitLogin, refreshAccessToken, type RefreshReply } from '../services/signIn/tokens'
import { type SignInForm, whiteWareDoLogin } from '../services/signIn/whiteWare'
import { authorizeTeacher, completeSignIn, toSourceType } from './completeSignIn'
import { REFRESH_TOKEN_KEY, tokenStorage } from './tokenStorage'
import { useUserInfoStore } from './userInfoStore'

/** The actions of the `userInfo` store that talk to services. */

export async function renewToken(): Promise<RefreshReply> {
  const session = useUserInfoStore()
  try {
    // The refresh token comes from the storage copy, which `updateRefreshToken` keeps in step with
    // the store.
    const reply = await refreshAccessToken(tokenStorage.get(REFRESH_TOKEN_KEY), tokenStorage.get('basicAuth'))
    session.updateToken(reply.access_token)
    session.updateRefreshToken(reply.refresh_token)
    return reply
  } catch (error) {
    // `Object` makes an empty object of null or undefined, which could not be destructured.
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
export function login(form: SignInForm, isEmail: boolean): Promise<boolean> {
  return completeSignIn(async () => {
    const { data: known } = await whiteWareDoLogin(form)
    // Without a token `login` resolves false, and the session stays as it was.
    if (!known?.token) return undefined
    const systemType = String(form.systemType)
    const client = { systemType, versionNumber: form.versionNumber, sourceType: toSourceType(systemType) }
    return authorizeTeacher(known, client, isEmail ? form.email : undefined)
  })
}

export async function logout(): Promise<boolean> {
  try {
    const { state } = await exitLogin()
    // A reply alone is no success: with any state but '1' the teacher stays signed in.
    if (state !== '1') return false
  } catch (error) {
    logFailure('sign out', error)
    tellUntoldFailure(error)
    return false
  }
  useUserInfoStore().clear()
  return true
}
