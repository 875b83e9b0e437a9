import { decryptCbc, decryptEcb as decryptEcbWith } from '@teaching/ciphers'
import { settings } from '../settings'

export { decodeBase64, encodeBase64 } from '@teaching/ciphers'

/** Opens a voucher or parameter that a service has enciphered under a vector of its own. */
export function decryptWithIv(ciphertext: string, iv: string): string {
  return decryptCbc(ciphertext, settings.credentialKey, iv)
}

export function decryptEcb(ciphertext: string): string {
  return decryptEcbWith(ciphertext, settings.credentialKey)
}
