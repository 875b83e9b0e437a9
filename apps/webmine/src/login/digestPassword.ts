import { md5Hex } from '../shell/utils/md5Hex'
import { requireSetting } from '../shell/settings'

/** What travels in place of a password; the account goes in exactly as typed. */
export function digestPassword(password: string, account: string): string {
  return md5Hex(md5Hex(password) + account + requireSetting('passwordSalt'))
}
