/*
 * Gives the stores a `getItem` and `setItem` over local storage that encipher on writing and
 * decipher on reading. Each write draws a new vector and puts it in front of the ciphertext, where
 * reading cuts it off again.
 */
import { decryptCbc, encryptCbc, md5 } from '@teaching/ciphers'
import { settings } from '../settings'

const vectorLength = 16

/** Local storage whose values nobody reads by chance. What can't be read back counts as absent. */
export const secureStorage = {
  getItem(key: string): string | null {
    const stored = localStorage.getItem(key)
    if (!stored) return null
    try {
      return decryptCbc(stored.slice(vectorLength), cipherKey(), stored.slice(0, vectorLength))
    } catch {
      return null
    }
  },
  setItem(key: string, text: string): void {
    const vector = randomText(vectorLength)
    localStorage.setItem(key, vector + encryptCbc(text, cipherKey(), vector))
  },
}

function cipherKey(): string {
  return md5(settings.storePassphrase)
}

function randomText(length: number): string {
  // Each byte gives exactly one character, as 200 % 36 = 20 gives "k"; the slices in `getItem`
  // rely on that fixed length.
  return Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => (byte % 36).toString(36)).join('')
}
