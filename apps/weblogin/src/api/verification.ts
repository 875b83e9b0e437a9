import { signInRequest } from '../shell/http/signInRequest'
import type { ClientDescription, Credentials, EncryptedPayload, TokenReply } from './types'

export type BizType = 'LOGIN' | 'REGISTER' | 'CHANGE_PWD'

interface ShapeCaptcha {
  repData: { originalImageBase64: string; secretKey: string; token: string; targetShapeIcon: string }
}

interface ShapeCaptchaCheck {
  /** "9999": a wrong click. */
  repCode: string
  repData: { captchaVerification: string }
}

export interface Region {
  regionCode: string
  countryCode: string
  desc: string
  countryName: string
}

export function verifyCodeLogin(body: { username: string; code: string; clientType: string }): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/verifyCodeLogin', body) as Promise<TokenReply>
}

export function createShapeCaptcha(): Promise<ShapeCaptcha> {
  return signInRequest.get('/code/shape/create') as Promise<ShapeCaptcha>
}

export function checkShapeCaptcha(clickX: number, clickY: number, token: string): Promise<ShapeCaptchaCheck> {
  return signInRequest.post('/code/shape/check', undefined, { params: { clickX, clickY, token } }) as Promise<ShapeCaptchaCheck>
}

export function sendVerificationCode(body: { account: string; captchaVerification: string; token: string; bizType?: BizType }): Promise<unknown> {
  return signInRequest.post('/dmpauth/verificationCode/send', { bizType: 'LOGIN', ...body })
}

/** Its payload is the `code` of the registration or password change that follows under the same `token`. */
export function checkVerificationCode(body: { account: string; bizType: BizType; code: string; token: string }): Promise<EncryptedPayload> {
  return signInRequest.post('/dmpauth/verificationCode/check', body) as Promise<EncryptedPayload>
}

type Registration = Credentials & ClientDescription & { code: string; token: string; regionCode: string }

export function registerAndLogin(body: Registration): Promise<TokenReply> {
  return signInRequest.post('/dmpauth/login/registerAndLogin', body) as Promise<TokenReply>
}

export function qrcodeRegisterAndLogin(body: Registration & { uuid: string }): Promise<unknown> {
  return signInRequest.post('/dmpauth/login/qrcode/registerAndLogin', body)
}

export function changePassword(body: Credentials & { code: string; token: string }): Promise<unknown> {
  return signInRequest.put('/dmpauth/login/changePassword', body)
}

export function getAllLocalInfo(): Promise<Region[]> {
  return signInRequest.get('auth-user/dmpuser/local/getAllLocalInfo') as Promise<Region[]>
}
