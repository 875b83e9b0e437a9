import type { AgreementWords } from '../account/agreements'
import { t } from '../shell/locale/i18n'

/** Each phone page speaks one language, whatever the phone's. */
export interface PhoneTexts {
  account: string
  password: string
  code: string
  getCode: string
  clear: string
  remember: string
  forgot: string
  signIn: string
  register: string
  agreement: AgreementWords
  /** They say what is wrong with a field; "" when nothing is. An account's fault comes by its key. */
  explainAccount: (fault: string) => string
  checkPassword: (password: string) => string
  checkCode: (code: string) => string
}

export const chineseTexts: PhoneTexts = {
  account: '输入手机号/邮箱',
  password: '输入密码',
  code: '输入验证码',
  getCode: '获取验证码',
  clear: '清空',
  remember: '记住密码',
  forgot: '忘记密码',
  signIn: '绑定并登录',
  register: '注册',
  agreement: { agree: '已阅读并同意', UserAgreement: '服务协议', afterFirst: ',', Privacy: '隐私政策', afterSecond: '和', Disclaimer: '免责声明', afterLast: '' },
  explainAccount: (fault) => fault && t(fault),
  checkPassword: () => '',
  checkCode(code) {
    if (!code) return '请输入验证码'
    return /^\d{4,6}$/.test(code) ? '' : '验证码格式不正确'
  },
}

const englishFaults: Record<string, string> = {
  'auth.login.enterPhoneOrEmail': 'Please enter your phone or email',
  'auth.login.enterPhoneOrEmailError': 'Please enter a valid phone or email address',
}

export const englishTexts: PhoneTexts = {
  account: 'Enter your phone or email',
  password: 'Enter the password',
  code: 'Enter the verification code',
  getCode: 'Get code',
  clear: 'Clear',
  remember: 'Remember the password',
  forgot: 'Forgot password',
  signIn: 'Log in',
  register: 'Registered Account',
  agreement: {
    agree: 'I have read and agree to the',
    UserAgreement: 'Service Agreement',
    afterFirst: ',',
    Privacy: 'Privacy Policy',
    afterSecond: ', and',
    Disclaimer: 'Disclaimer',
    afterLast: '.',
  },
  explainAccount: (fault) => englishFaults[fault] ?? '',
  checkPassword: (password) => (password ? '' : 'Please enter the password'),
  checkCode: () => '',
}
