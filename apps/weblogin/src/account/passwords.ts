import { encryptCfb, md5 } from '@teaching/ciphers'
import { settings } from '../shell/settings'

/** The digest that the service stores. New passwords travel as it stands. */
export function hashPassword(password: string): string {
  return md5(password)
}

/** The form in which a password signs in or binds a drive. */
export function transportPassword(password: string): string {
  return encryptCfb(hashPassword(password), settings.transportKey)
}

const strongPassword = /(?=.*\d)(?=.*[A-Z])(?=.*[a-z])(?=.*[^a-zA-Z0-9]).{8,}/

/** The key of what is wrong with a new password; "" when nothing is. An empty repetition is still to come. */
export function checkNewPassword(password: string, repetition: string): string {
  if (!password) return 'auth.resetPw.enterPassword'
  if (!strongPassword.test(password)) return 'auth.resetPw.passwordValid'
  return repetition && repetition !== password ? 'auth.resetPw.passwordAgainError' : ''
}

export function checkRepetition(password: string, repetition: string): string {
  if (!repetition) return 'auth.resetPw.enterPassword'
  return repetition === password ? '' : 'auth.resetPw.passwordAgainError'
}
