const phoneNumber = /^1[3-9]\d{9}$/
const emailAddress = /^[^\s@]+@[^\s@][^\s.@]*\.[^\s@]+$/

/** The key of what is wrong with the phone number of a new account; "" when nothing is. Signing in is more lenient. */
export function checkNewPhone(phone: string): string {
  if (!phone) return 'auth.register.enterPhone'
  return phoneNumber.test(phone) ? '' : 'auth.register.phoneValid'
}

export function checkNewEmail(email: string): string {
  if (!email) return 'auth.register.enterEmail'
  return emailAddress.test(email) ? '' : 'auth.register.emailValid'
}
