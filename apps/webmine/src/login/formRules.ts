/** What is wrong with a field; "" when nothing is. */

const emailAddress = /^[A-Za-z0-9._-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,6}$/
const strongPassword = /(?=.*\d)(?=.*[A-Z])(?=.*[a-z])(?=.*[^a-zA-Z0-9]).{8,}/

export const isEmailAddress = (text: string): boolean => emailAddress.test(text)
export const isStrongPassword = (text: string): boolean => strongPassword.test(text)

/** Whoever has an account signs in with it; new numbers are looked at more closely. */
export function checkAccount(account: string): string {
  if (!account) return '请输入手机号码或邮箱'
  return /^1\d{10}$/.test(account) || isEmailAddress(account) ? '' : '请输入正确的手机号码或邮箱地址'
}

export function checkPhone(phone: string, emptyText: string, wrongText: string): string {
  if (!phone) return emptyText
  return /^1[3-9]\d{9}$/.test(phone) ? '' : wrongText
}

/** An empty repetition is still to come. */
export function checkNewPassword(password: string, repetition: string): string {
  if (!password) return '请输入密码'
  if (!isStrongPassword(password)) return '密码要包含数字、字母大小写、特殊符号'
  return repetition && repetition !== password ? '两次密码不一致' : ''
}

export function checkRepetition(password: string, repetition: string): string {
  if (!repetition) return '请输入密码'
  return repetition === password ? '' : '两次密码不一致'
}
