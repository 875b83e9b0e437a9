import aes from 'crypto-js/aes'
import base64 from 'crypto-js/enc-base64'
import utf8 from 'crypto-js/enc-utf8'
import md5Digest from 'crypto-js/md5'
import cfb from 'crypto-js/mode-cfb'
import ecb from 'crypto-js/mode-ecb'
import noPadding from 'crypto-js/pad-nopadding'

/** Keys and vectors are texts; their UTF-8 bytes count. Ciphertexts are standard Base64. Every decryption throws on text that it can't read. */

export function md5(text: string): string {
  return md5Digest(text).toString()
}

/** AES-CBC with PKCS#7 padding: vouchers, credentials and service payloads. */
export function encryptCbc(text: string, key: string, iv: string): string {
  return aes.encrypt(utf8.parse(text), utf8.parse(key), { iv: utf8.parse(iv) }).toString()
}

export function decryptCbc(ciphertext: string, key: string, iv: string): string {
  return readText(aes.decrypt(ciphertext.trim(), utf8.parse(key), { iv: utf8.parse(iv) }))
}

/**
 * AES-CFB without padding, the key being its own vector. Peers use keys of 12 and 18 characters here,
 * which only a lenient implementation takes.
 */
export function encryptCfb(text: string, key: string): string {
  const bytes = utf8.parse(key)
  return aes.encrypt(utf8.parse(text), bytes, { iv: bytes, mode: cfb, padding: noPadding }).toString()
}

export function decryptCfb(ciphertext: string, key: string): string {
  const bytes = utf8.parse(key)
  return aes.decrypt(ciphertext.trim(), bytes, { iv: bytes, mode: cfb, padding: noPadding }).toString(utf8)
}

/** AES-ECB with PKCS#7 padding. */
export function encryptEcb(text: string, key: string): string {
  return aes.encrypt(utf8.parse(text), utf8.parse(key), { mode: ecb }).toString()
}

export function decryptEcb(ciphertext: string, key: string): string {
  return readText(aes.decrypt(ciphertext.trim(), utf8.parse(key), { mode: ecb }))
}

export function encodeBase64(text: string): string {
  return utf8.parse(text).toString(base64)
}

export function decodeBase64(text: string): string {
  return base64.parse(text).toString(utf8)
}

function readText(plain: { sigBytes: number; toString(encoder: typeof utf8): string }): string {
  // A wrong key mostly shows as impossible padding, which the cipher leaves as a negative length.
  if (plain.sigBytes < 0) throw new Error('The ciphertext does not fit the key')
  return plain.toString(utf8)
}
