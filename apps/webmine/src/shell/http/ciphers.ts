import { decryptCbc, encryptCbc } from '@teaching/ciphers'
import { logFailure } from '@teaching/failure-log'
import { requireSetting } from '../settings'

/** Credentials travel under the app's key, with a vector of 16 characters beside them. */
export function encryptAes(text: string, vector = requireSetting('credentialIv')): string {
  return encryptCbc(text, requireSetting('credentialKey'), vector)
}

/** Empty when the text doesn't decrypt. */
export function decryptAes(ciphertext: string, vector: string): string {
  const key = requireSetting('credentialKey')
  try {
    return decryptCbc(ciphertext, key, vector)
  } catch (error) {
    logFailure('decrypt a credential', error)
    return ''
  }
}

/** A text under `encryptAes` with a vector of its own. */
export function encryptCredential(text: string): { ciphertext: string; secretIv: string } {
  const secretIv = randomHex(64)
  return { ciphertext: encryptAes(text, secretIv), secretIv }
}

/** Random bytes as hexadecimal digits: 64 bits give the 16 characters of a fresh vector. */
export function randomHex(bits = 128): string {
  const bytes = crypto.getRandomValues(new Uint8Array(bits / 8))
  return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('')
}
