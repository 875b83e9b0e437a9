import { randomBytes } from 'node:crypto'
import { encryptCbc } from '@teaching/ciphers'
import { appSettings } from '../../appSettings.ts'

const { VITE_PAYLOAD_KEY: key = '' } = appSettings('weblogin')

/** The form in which the service hands over texts; both apps open it with the same key. */
export function encryptPayload(text: string, offset = randomBytes(8).toString('hex')): { content: string; offset: string } {
  return { content: encryptCbc(text, key, offset), offset }
}
