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
