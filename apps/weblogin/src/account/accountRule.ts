const phoneNumber = /^1\d{10}$/
const emailAddress = /^[A-Za-z0-9_.-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,6}$/

/** Removes what no account contains, while it is typed. */
export function cleanAccount(text: string): string {
  return text.replace(/[^A-Za-z0-9_.@-]/g, '')
}

/** The key of what is wrong with an account; "" when nothing is. */
export function checkAccount(account: string): string {
  if (!account) return 'auth.login.enterPhoneOrEmail'
  return phoneNumber.test(account) || emailAddress.test(account) ? '' : 'auth.login.enterPhoneOrEmailError'
}
