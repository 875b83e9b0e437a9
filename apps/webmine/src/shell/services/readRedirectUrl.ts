import { isWebAddress } from '@teaching/web-address'
import { decryptAes } from '../http/ciphers'

/** Where a provider's page stands, as the sign-in service hands it over. */
export function readRedirectUrl(voucher: { content: string; offset: string } | undefined): string {
  const text = voucher && decryptAes(voucher.content, voucher.offset)
  const { redirectUrl } = JSON.parse(text || '{}') as { redirectUrl?: unknown }
  return requireWebAddress(redirectUrl)
}

export function requireWebAddress(address: unknown): string {
  if (!isWebAddress(address)) throw new Error('The service gave no web address')
  return address
}
