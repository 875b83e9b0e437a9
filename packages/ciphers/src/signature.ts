import base64 from 'crypto-js/enc-base64'
import hmacSha256 from 'crypto-js/hmac-sha256'

/** HMAC-SHA256 of a text as Base64; the key's UTF-8 bytes count. */
export function signSha256(text: string, key: string): string {
  return hmacSha256(text, key).toString(base64)
}
