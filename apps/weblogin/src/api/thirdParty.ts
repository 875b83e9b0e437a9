import type { ScanCodeType } from '@teaching/qr-sign-in'
import { signInRequest } from '../shell/http/signInRequest'
import type { EncryptedPayload, TokenReply } from './types'

export type Provider = 'google' | 'microsoft'

interface ProviderReply {
  scanCodeType: ScanCodeType
  uuId: string
  account?: string
}

/** Its payload is JSON with `redirectUrl`, the provider's sign-in page. */
export function getAuthorizationCode(params: {
  systemType: string
  versionNumber: string
  /** "7": Google, "8": Microsoft. */
  bizType: '7' | '8'
  type: 'web' | 'h5'
  uuid?: string
}): Promise<EncryptedPayload> {
  return signInRequest.get('uni-login/login/getAuthorizationCode', { params, skipToken: true }) as Promise<EncryptedPayload>
}

export function thirdPartyAuth(provider: Provider, body: EncryptedPayload & { uuid: string }): Promise<ProviderReply> {
  return signInRequest.post(`/dmpauth/thirdparty/${provider}/auth`, body) as Promise<ProviderReply>
}

export function thirdPartyRegister(provider: Provider, body: { username: string; password: string; uuid: string }): Promise<ProviderReply> {
  return signInRequest.post(`/dmpauth/thirdparty/${provider}/register`, body) as Promise<ProviderReply>
}

export function thirdPartyTokenLogin(provider: Provider, uuid: string): Promise<TokenReply> {
  return signInRequest.post(`dmpauth/thirdparty/${provider}/login`, undefined, { params: { uuid } }) as Promise<TokenReply>
}

export function qrcodePreLogin(provider: Provider, uuid: string): Promise<unknown> {
  return signInRequest.post(`/dmpauth/login/qrcode/${provider}/preLogin`, undefined, { params: { uuid } })
}
