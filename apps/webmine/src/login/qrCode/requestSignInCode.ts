import type { SignInCode } from '@teaching/qr-sign-in'
import { decryptAes } from '../../shell/http/ciphers'
import { useAppLocaleStore } from '../../shell/locale/appLocaleStore'
import { getInternationalQrCodePath, getWechatQrCodePath, internationalLogin, wechatLogin } from '../../shell/services/signIn/qrCode'
import { signInWithTokens } from '../signInWithTokens'

/** WeChat scans one kind of code, every other phone the other; each comes from a service of its own. */
export async function requestSignInCode(): Promise<SignInCode> {
  const isWechat = useAppLocaleStore().getLocale === 'zh-CN'
  const { data } = await (isWechat ? getWechatQrCodePath : getInternationalQrCodePath)('OLVIO')
  if (!data) throw new Error('获取二维码信息失败')
  return {
    text: decryptAes(data.content, data.offset),
    webSocketPath: data.webSocketPath,
    signIn: (uuid) => signInWithTokens(() => (isWechat ? wechatLogin : internationalLogin)({ uuid })),
  }
}
