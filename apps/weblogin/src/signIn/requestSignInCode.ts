/*
 * Fetches a QR code, deciphers its text and returns it with the socket path and a function that
 * finishes the sign-in after a scan. That function passes the matching exchange to
 * `completeSignIn` and boils its outcome down to true or false.
 */
import type { SignInCode } from '@teaching/qr-sign-in'
import { completeSignIn, SignInOutcome } from '../account/completeSignIn'
import { decryptServerPayload } from '../api/decryptServerPayload'
import { getInternationalQrCodePath, getWechatQrCodePath, internationalLogin, wechatLogin } from '../api/qrCode'
import { i18n, t } from '../shell/locale/i18n'

/** A code for WeChat in Chinese, else one that opens the international phone page. Its own service takes the scan. */
export async function requestSignInCode(): Promise<SignInCode> {
  // Read once for each code: `signIn` keeps this choice, so a language change between showing and
  // scanning doesn't send the scan to the other service.
  const isForWechat = i18n.global.locale.value === 'zh-CN'
  const code = await (isForWechat ? getWechatQrCodePath() : getInternationalQrCodePath())
  if (!code) throw new Error('获取二维码信息失败')
  return {
    text: decryptServerPayload(code.content, code.offset),
    webSocketPath: code.webSocketPath,
    signIn: (uuid) => handOver(() => (isForWechat ? wechatLogin(uuid) : internationalLogin(uuid))),
  }
}

/**
 * Only `HandedOver` gives true. The outcomes without a host method or tokens are also logged to
 * the console.
 */
async function handOver(exchange: () => ReturnType<typeof wechatLogin>): Promise<boolean> {
  const failureText = `${t('auth.resetPw.getOldTokenFailed')}, ${t('auth.resetPw.getOldTokenFailedDesc')}`
  const outcome = await completeSignIn(exchange, failureText)
  if (outcome === SignInOutcome.NoHost) console.error('找不到端侧提供的loginSuccess方法， 请重试~')
  if (outcome === SignInOutcome.NoTokens) console.error('获取token失败，请重试~')
  return outcome === SignInOutcome.HandedOver
}
