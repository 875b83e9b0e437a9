const phoneNumber = /^1\d{10}$/
const emailAddress = /^[A-Za-z0-9._-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,6}$/

/** A form rule: a teacher signs in with a phone number or an e-mail address. */
export function checkAccount(_rule: unknown, account: string, done: (error?: Error) => void): void {
  if (!account) done(new Error('请输入手机号码或邮箱'))
  else if (!phoneNumber.test(account) && !emailAddress.test(account)) done(new Error('请输入正确的手机号码或邮箱地址'))
  else done()
}
