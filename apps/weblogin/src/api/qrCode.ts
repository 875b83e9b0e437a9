import { signInRequest } from '../shell/http/signInRequest'
import type { ClientDescription, Credentials, EncryptedPayload, ScanReply, TokenReply } from './types'

export interface QrCode extends EncryptedPayload {
  webSocketPath: string
}

type PhonePasswordLogin = Credentials & ClientDescription & { uuid: string }
type PhoneCodeLogin = { uuid: string; username: string; code: string; clientType: string }

const clientType = 'OLVIO'

export function getWechatQrCodePath(giveType?: string): Promise<QrCode> {
  return signInRequest.get('dmpauth/login/wechat/getQrCodePath', { params: { clientType, giveType } }) as Promise<QrCode>
}

export function getInternationalQrCodePath(): Promise<QrCode> {
  return signInRequest.get('dmpauth/login/international/getQrCodePath', { params: { clientType } }) as Promise<QrCode>
}

export function wechatLogin(uuid: string): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/wechat/login', { uuid }) as Promise<TokenReply>
}

export function internationalLogin(uuid: string): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/international/login', { uuid }) as Promise<TokenReply>
}

export function wechatScan(code: string, uuid: string): Promise<unknown> {
  return signInRequest.get('/dmpauth/login/wechat/scan', { params: { code, uuid } })
}

export function wechatAuth(uuid: string): Promise<ScanReply> {
  return signInRequest.get('/dmpauth/login/wechat/auth', { params: { uuid } }) as Promise<ScanReply>
}

export function wechatBind(body: { uuid: string; code: string; phone: string }): Promise<ScanReply> {
  return signInRequest.post('/dmpauth/login/wechat/bind', body) as Promise<ScanReply>
}

export function wechatPasswordLogin(body: PhonePasswordLogin): Promise<ScanReply> {
  return signInRequest.post('/dmpauth/login/wechat/passwordLogin', body) as Promise<ScanReply>
}

export function wechatVerifyCodeLogin(body: PhoneCodeLogin): Promise<ScanReply> {
  return signInRequest.post('/dmpauth/login/wechat/verifyCodeLogin', body) as Promise<ScanReply>
}

export function internationalScan(uuid: string): Promise<unknown> {
  return signInRequest.get('/dmpauth/login/international/scan', { params: { uuid } })
}

export function internationalPasswordLogin(body: PhonePasswordLogin): Promise<ScanReply> {
  return signInRequest.post('/dmpauth/login/international/passwordLogin', body) as Promise<ScanReply>
}

export function internationalVerifyCodeLogin(body: PhoneCodeLogin): Promise<ScanReply> {
  return signInRequest.post('/dmpauth/login/international/verifyCodeLogin', body) as Promise<ScanReply>
}
