import { httpClient } from '../http'
import type { OldReply, Reply } from '../http/envelopes'
import { SKIP_TOKEN } from '../http/prepareRequest'
import type { UserRecord } from '../session/userInfoStore'
import { tokenStorage } from '../session/tokenStorage'

/**
 * Signing in and out. Paths that begin with "oldSystem", without a slash, go out without the old-system token.
 */

/** The fields of a password, code or drive sign-in. */
export interface SignInForm {
  telephone?: string
  email?: string
  systemType: number
  versionNumber: string
  [field: string]: string | number | undefined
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

type Form = Record<string, string | number | Blob | undefined>

export function refreshAccessToken(refreshToken: string): Promise<RefreshReply> {
  const form = new URLSearchParams({ refresh_token: refreshToken, grant_type: 'refresh_token', scope: 'server' })
  return httpClient.post('/auth/oauth2/token', form, {
    headers: { [SKIP_TOKEN]: true, Authorization: tokenStorage.get('basicAuth') },
  })
}

export function acquireOldSystemToken(credential: Credential): Promise<OldReply<string>> {
  return httpClient.post('/oldSystem/cloudClass/web/whiteWare/acquireToken', credential)
}

export function whiteWareDoLogin(form: SignInForm): Promise<OldReply<{ token: string; sessionUser: UserRecord }>> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/doLogin', toFormData(form), { headers: { type: 1 } })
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

export function exitLogin(): Promise<OldReply> {
  return httpClient.post('cloudClass/resource/login/exitLogin')
}

/** The code that the sign-in page draws, encrypted. */
export function getAccountLoginCode(): Promise<OldReply<{ content: string; vIpAra: string }>> {
  return httpClient.get('/oldSystem/cloudClass/web/whiteWare/getAccountLoginCode')
}

export function getUniLoginAuthorizationCode(bizType?: string | number): Promise<Reply<{ content: string; offset: string }>> {
  return httpClient.get('uni-login/login/getAuthorizationCode', { bizType }, { headers: { [SKIP_TOKEN]: true } })
}

export function uniLoginDoLogin(request: object): Promise<Reply<{ token: string; sessionUser: UserRecord }>> {
  return httpClient.post('uni-login/login/doLogin', request)
}

export function changePassword(form: Form): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/resource/login/changePassword', toFormData(form))
}

export function register(form: Form): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/register', toFormData(form))
}

export interface CodeGraph {
  srcImage: string
  cutImage: string
  content: string
  offset: string
}

export function getCodeGraph(params: { phone: string; codeType: string | number }): Promise<OldReply<CodeGraph>> {
  return httpClient.get('oldSystem/cloudClass/common/getCodeGraph', params)
}

export function sendSms(request: { offset: string; content: string; phone: string; codeType: string | number }): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/common/sendSms', request)
}

/** The reply's data is the drive's new key. */
export function bindingUDisk(form: Form): Promise<OldReply<string>> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/bindingUDisk', toFormData(form))
}

export function verifyEmail(params: { email: string }): Promise<OldReply> {
  return httpClient.get('oldSystem/cloudClass/resource/login/verifyEmail', params)
}

export function emailCode(form: Form): Promise<OldReply> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/emailCode', toFormData(form))
}

export function toFormData(fields: Form): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) form.append(name, value instanceof Blob ? value : String(value))
  }
  return form
}
