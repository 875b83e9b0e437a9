import type { AxiosRequestConfig } from 'axios'
import { httpClient } from '../../http'
import type { OldReply, Reply } from '../../http/envelopes'
import { SKIP_TOKEN } from '../../http/prepareRequest'
import type { UserRecord } from '../../session/userInfoStore'

/** What all ways to sign in end with: one token for each system. */

/** Whom the old system has let in. */
export interface KnownTeacher {
  token: string
  sessionUser: UserRecord
}

export interface RefreshReply {
  access_token: string
  refresh_token: string
}

/** A text under `encryptAes` with its vector. */
export interface Credential {
  ciphertext: string
  secretIv: string
}

export interface AuthorizationRequest extends Credential {
  systemType: string
  versionNumber: string
  sourceType: string
}

export interface Authorization {
  access_token: string
  refresh_token?: string
  token_type?: string
  user_id?: string | number
  username?: string
  avatar?: string
  sub?: string
}

export function getAuthorization(request: AuthorizationRequest): Promise<Reply<Authorization>> {
  return httpClient.post('resource/login/getAuthorization', request)
}

export function getMailAuthorization(request: AuthorizationRequest): Promise<Reply<Authorization>> {
  return httpClient.post('resource/login/getMailAuthorization', request)
}

/** `client` is this app's own credential, as an `Authorization` header takes it. */
export function refreshAccessToken(refreshToken: string, client: string): Promise<RefreshReply> {
  const form = new URLSearchParams({ refresh_token: refreshToken, grant_type: 'refresh_token', scope: 'server' })
  return httpClient.post('/auth/oauth2/token', form, { headers: { [SKIP_TOKEN]: true, Authorization: client } })
}

export function acquireOldSystemToken(credential: Credential): Promise<OldReply<string>> {
  return httpClient.post('/oldSystem/cloudClass/web/whiteWare/acquireToken', credential)
}

/** The old-system token that goes with an access token, which isn't the page's own yet. */
export function getOldSystemToken(accessToken: string): Promise<Reply<string>> {
  return httpClient.get('/dmpauth/jwt/getToken', {}, authorizedBy(accessToken))
}

export function getCurrentUserSchoolInfo(accessToken: string): Promise<Reply<UserRecord>> {
  return httpClient.get('auth-user/dmpuser/user/getCurrentUserSchoolInfo', {}, authorizedBy(accessToken))
}

function authorizedBy(accessToken: string): AxiosRequestConfig {
  return { headers: { [SKIP_TOKEN]: true, Authorization: `Bearer ${accessToken}` } }
}

export function exitLogin(): Promise<OldReply> {
  return httpClient.post('cloudClass/resource/login/exitLogin')
}
