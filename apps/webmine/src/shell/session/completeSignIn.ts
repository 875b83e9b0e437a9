import { CanceledError } from 'axios'
import { encryptCredential } from '../http/ciphers'
import { runForTeacher } from '../http/runForTeacher'
import { type AuthorizationRequest, getAuthorization, getMailAuthorization, type KnownTeacher } from '../services/signIn/tokens'
import { loginSuccess } from './hostCalls'
import { type Session, useUserInfoStore } from './userInfoStore'

type Client = Pick<AuthorizationRequest, 'systemType' | 'versionNumber' | 'sourceType'>

/**
 * Gets the new system's part of a session for a teacher of the old one, who is named by the e-mail address of the
 * sign-in or else by phone. Answers nothing when the new system gives none.
 */
export async function authorizeTeacher({ token: oldSystemToken, sessionUser }: KnownTeacher, client: Client, email?: string): Promise<Session | undefined> {
  const authorize = email ? getMailAuthorization : getAuthorization
  const { data } = await authorize({ ...encryptCredential(String(email ?? sessionUser.telephone)), ...client })
  if (!data?.access_token) return undefined
  const newUserId = data.user_id ? { newUserId: String(data.user_id) } : {}
  return { token: data.access_token, oldSystemToken, userInfo: { ...sessionUser, ...newUserId } }
}

/** The services know this code of a host by another one. */
export function toSourceType(code: string | number): string {
  return String(code) === '6' ? '16' : String(code)
}

/** Counts the sign-ins that the teachers before this page have begun. */
let begun = 0

/**
 * Every sign-in goes through here: nothing of a session is stored before all of it is there, and the host gets it.
 * One that is given up for another may still end, and then later: from the next one on it counts as cancelled.
 * Answers false when there is no session to be had.
 */
export async function completeSignIn(requestSession: () => Promise<Session | undefined>, { awaitsHost = false } = {}): Promise<boolean> {
  const own = ++begun
  const session = await requestSession()
  if (own !== begun) throw new CanceledError('Another sign-in has begun')
  if (!session) return false
  useUserInfoStore().setSession(session)
  // The host may close the page at once, or never answer.
  const handOver = () => loginSuccess(JSON.stringify(session.userInfo), session.token, session.oldSystemToken)
  if (awaitsHost) await handOver()
  else void runForTeacher('hand the session to the host', handOver)
  return true
}
