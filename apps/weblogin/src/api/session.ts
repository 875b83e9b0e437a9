import { signInRequest } from '../shell/http/signInRequest'
import type { UserRecord } from '../shell/stores/user'
import type { ClientDescription, Credentials, TokenReply } from './types'

/** The password goes as its digest, enciphered for transport. */
export function passwordLogin(body: Credentials & ClientDescription): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/passwordLogin', body) as Promise<TokenReply>
}

/** The token of the old cloud-class system for the signed-in teacher; empty when there is none. */
export function getOldSystemToken(): Promise<string> {
  return signInRequest.get('/dmpauth/jwt/getToken') as Promise<string>
}

export function getCurrentUserSchoolInfo(): Promise<UserRecord> {
  return signInRequest.get('auth-user/dmpuser/user/getCurrentUserSchoolInfo') as Promise<UserRecord>
}
