import { type RequestOptions, signInRequest } from '../shell/http/signInRequest'
import type { UserRecord } from '../shell/stores/user'
import type { ClientDescription, Credentials, TokenReply } from './types'

/** The password goes as its digest, enciphered for transport. */
export function passwordLogin(body: Credentials & ClientDescription): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/passwordLogin', body) as Promise<TokenReply>
}

/** The token of the old cloud-class system that goes with an access token; empty when there is none. */
export function getOldSystemToken(accessToken: string): Promise<string> {
  return signInRequest.get('/dmpauth/jwt/getToken', authorizedBy(accessToken)) as Promise<string>
}

export function getCurrentUserSchoolInfo(accessToken: string): Promise<UserRecord> {
  return signInRequest.get('auth-user/dmpuser/user/getCurrentUserSchoolInfo', authorizedBy(accessToken)) as Promise<UserRecord>
}

/** The stored session may be another teacher's. */
function authorizedBy(accessToken: string): RequestOptions {
  return { skipToken: true, headers: { Authorization: `Bearer ${accessToken}` } }
}
