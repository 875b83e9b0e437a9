import { decryptCbc } from '@teaching/ciphers'
import { settings } from '../shell/settings'

/** Opens an `EncryptedPayload`; throws on one that is not from the service. */
export function decryptServerPayload(content: string, offset: string): string {
  return decryptCbc(content, settings.payloadKey, offset)
}
