import { decryptCfb, encodeBase64, encryptCfb } from '@teaching/ciphers'
import { getTokensFromRoute, getUrlParams } from '../session/addressTokens'

export const commonUtils = {
  encryption: encryptCfb,
  decryption: decryptCfb,
  getUrlParams,
  getTokensFromRoute,

  /** For entries of a list: the time, and a few random characters against two in one moment. */
  getNonDuplicateID(length = 8): string {
    const random = Array.from({ length: Math.max(0, length - 3) }, () => Math.floor(Math.random() * 36).toString(36))
    return Date.now().toString(36) + random.join('')
  },

  base64Encrypt: encodeBase64,

  toUnderline: (name: string): string => name.replace(/[A-Z]/g, '_$&').toLowerCase(),

  /** The value as it stands in the address. */
  getQueryString(address: string, key: string): string {
    const start = address.indexOf('?')
    const pairs = start < 0 ? [] : address.slice(start + 1).split('&').map((pair) => pair.split('='))
    return pairs.find(([name]) => name === key)?.[1] ?? ''
  },

  addUnit: <Value>(value: Value, unit = 'px'): Value | string => (typeof value === 'number' ? `${value}${unit}` : value),
}
