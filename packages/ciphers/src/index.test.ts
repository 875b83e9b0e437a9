/*
 * Runs a text through each cipher and back, and pins MD5 and CBC to fixed results, so that a
 * change of mode, padding or encoding shows. The text mixes Chinese, Latin and an emoji, so its
 * bytes outnumber its characters.
 */
import { describe, expect, it } from 'vitest'
import {
  decodeBase64, decryptCbc, decryptCfb, decryptEcb, encodeBase64, encryptCbc, encryptCfb, encryptEcb, md5,
} from './index.ts'

const text = '备课 lesson ✏️'

describe('ciphers', () => {
  it.each([12, 16, 18])('reads back CFB text under a key of %i characters, byte for byte as long', (length) => {
    const key = 'k3y-of-the-platform!'.slice(0, length)
    const ciphertext = encryptCfb(text, key)
    expect(decryptCfb(ciphertext, key)).toBe(text)
    // `atob` gives one character per byte. Padding would round the length up to the next multiple
    // of 16.
    expect(atob(ciphertext)).toHaveLength(new TextEncoder().encode(text).length)
  })

  it('speaks the published forms of MD5, CBC, ECB and Base64', () => {
    expect(md5('abc')).toBe('900150983cd24fb0d6963f7d28e17f72')
    expect(decryptCbc(encryptCbc(text, '0123456789abcdef', 'fedcba9876543210'), '0123456789abcdef', 'fedcba9876543210')).toBe(text)
    expect(encryptCbc('hello', '0123456789abcdef', '0123456789abcdef')).toBe('MOfLtxzZ0YgS4+5cPylFYw==')
    expect(decryptEcb(encryptEcb(text, '0123456789abcdef'), '0123456789abcdef')).toBe(text)
    expect(decodeBase64(encodeBase64(text))).toBe(text)
  })

  it('throws on text under another key', () => {
    const ciphertext = encryptCbc(text, '0123456789abcdef', 'fedcba9876543210')
    // CBC carries no check of its own: a wrong key shows only by impossible padding or by bytes
    // that aren't UTF-8.
    expect(() => decryptCbc(ciphertext, 'another-key-0000', 'fedcba9876543210')).toThrow()
    expect(() => decryptCbc('not base64 ', '0123456789abcdef', 'fedcba9876543210')).toThrow()
  })
})
