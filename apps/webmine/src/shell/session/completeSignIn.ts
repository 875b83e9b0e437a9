import { encryptCredential } from '../http/ciphers'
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

/** Where every sign-in ends: nothing of a session is stored before all of it is there, and the host gets it. */
export function completeSignIn(session: Session): Promise<unknown> {
  useUserInfoStore().setSession(session)
  return loginSuccess(JSON.stringify(session.userInfo), session.token, session.oldSystemToken)
}
