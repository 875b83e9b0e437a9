import type { SignInCode } from '@teaching/qr-sign-in'
import { decryptAes } from '../../shell/http/ciphers'
import { useAppLocaleStore } from '../../shell/locale/appLocaleStore'
import { getInternationalQrCodePath, getWechatQrCodePath, internationalLogin, wechatLogin } from '../../shell/services/signIn/qrCode'
import { getCurrentUserSchoolInfo, getOldSystemToken } from '../../shell/services/signIn/tokens'
import { completeSignIn } from '../../shell/session/completeSignIn'

/** WeChat scans one kind of code, every other phone the other; each comes from a service of its own. */
export async function requestSignInCode(): Promise<SignInCode> {
  const isWechat = useAppLocaleStore().getLocale === 'zh-CN'
  const { data } = await (isWechat ? getWechatQrCodePath : getInternationalQrCodePath)('OLVIO')
  if (!data) throw new Error('获取二维码信息失败')
  return {
    text: decryptAes(data.content, data.offset),
    webSocketPath: data.webSocketPath,
    signIn: (uuid) => signIn(isWechat ? wechatLogin : internationalLogin, uuid),
  }
}

function signIn(exchange: typeof wechatLogin, uuid: string): Promise<boolean> {
  return completeSignIn(async () => {
    const { data: tokens } = await exchange({ uuid })
    if (!tokens?.access_token || !tokens.refresh_token) throw new Error('获取token失败，请重试~')
    const token = tokens.access_token
    const { data: oldSystemToken } = await getOldSystemToken(token)
    if (!oldSystemToken) return undefined
    const { data: userInfo = null } = await getCurrentUserSchoolInfo(token)
    return { token, oldSystemToken, userInfo }
  })
}
