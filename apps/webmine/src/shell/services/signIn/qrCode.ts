import { httpClient } from '../../http'
import type { Reply } from '../../http/envelopes'
import { SKIP_TOKEN } from '../../http/prepareRequest'

/** Codes for a phone to scan: WeChat scans one kind, every other phone the other. */

export interface QrCodePath {
  offset: string
  content: string
  webSocketPath: string
}

/** What the new system gives a teacher whom it knows. */
export interface NewTokens {
  access_token: string
  refresh_token: string
}

const withoutSession = { headers: { [SKIP_TOKEN]: true, type: 1, 'Content-Type': 'application/x-www-form-urlencoded' } }

export function getWechatQrCodePath(clientType: string): Promise<Reply<QrCodePath>> {
  return httpClient.get('dmpauth/login/wechat/getQrCodePath', { clientType }, withoutSession)
}

export function getInternationalQrCodePath(clientType: string): Promise<Reply<QrCodePath>> {
  return httpClient.get('dmpauth/login/international/getQrCodePath', { clientType }, withoutSession)
}

export function wechatLogin(request: { uuid: string }): Promise<Reply<NewTokens>> {
  return httpClient.post('/dmpauth/login/wechat/login', request)
}

export function internationalLogin(request: { uuid: string }): Promise<Reply<NewTokens>> {
  return httpClient.post('/dmpauth/login/international/login', request)
}
