/*
 * Holds the texts that signing in shows to people and picks one by reason and by the page's
 * language. refuse wraps such a text as a refusal of the new system, while callers that need the
 * words alone use explain.
 */
import type { Exchange } from '../../exchange.ts'
import { newSystem } from '../../service.ts'

const texts = {
  'zh-CN': {
    wrongPassword: '账号或密码错误',
    wrongCode: '验证码错误或已失效',
    yourCode: '【Velmo】您的验证码是 {code}，5 分钟内有效。',
    wrongCaptcha: '请重新完成安全验证',
    accountTaken: '该账号已注册',
    noAccount: '账号不存在',
    notBound: '您还没绑定微信',
    wrongDrive: 'U盘未绑定账号，请重新绑定',
    noProvider: '不支持该登录方式',
    noIdentity: '授权已失效，请重新登录',
    notScanned: '请先扫描二维码',
    noQrCode: '二维码不存在，请刷新',
    expiredQrCode: '二维码已失效，请重新扫码',
  },
  'en-US': {
    wrongPassword: 'Wrong account or password',
    wrongCode: 'The code is wrong or has expired',
    yourCode: '{code} is your Velmo code. It is good for 5 minutes.',
    wrongCaptcha: 'Please repeat the security check',
    accountTaken: 'This account exists already',
    noAccount: 'There is no such account',
    notBound: 'This WeChat account is not bound yet',
    wrongDrive: 'This USB drive is not bound to an account, please bind it again',
    noProvider: 'There is no such way to sign in',
    noIdentity: 'The authorisation has ended, please sign in again',
    notScanned: 'Scan the QR code first',
    noQrCode: 'There is no such QR code, please refresh it',
    expiredQrCode: 'The QR code has expired, please scan a new one',
  },
}

/**
 * Taken from the Chinese texts, so a new reason needs a text there and, for the lookup in explain,
 * in English too.
 */
export type Reason = keyof (typeof texts)['zh-CN']

/** The service answers in the language of the page. */
export function explain({ headers }: Exchange, reason: Reason): string {
  // Only the start of the header counts: "zh-TW" gets the Chinese texts, "en,zh" or no header at
  // all the English ones.
  return texts[headers['accept-language']?.startsWith('zh') ? 'zh-CN' : 'en-US'][reason]
}

export function refuse(exchange: Exchange, reason: Reason) {
  return newSystem.refusal(explain(exchange, reason))
}
