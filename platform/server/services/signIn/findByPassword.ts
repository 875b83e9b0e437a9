import { decryptCfb } from '@teaching/ciphers'
import { appSettings } from '../../appSettings.ts'
import type { Exchange } from '../../exchange.ts'
import { accounts, type Teacher } from '../../store/accounts.ts'

const { VITE_TRANSPORT_KEY: transportKey = '' } = appSettings('weblogin')

/** The teacher whom `username` and `password` of a request name; the password comes as its digest, enciphered for transport. */
export function findByPassword({ world, body }: Exchange): Teacher | undefined {
  const teacher = accounts(world).find(String(body?.username))
  return teacher?.passwordDigest && readDigest(body.password) === teacher.passwordDigest ? teacher : undefined
}

function readDigest(password: unknown): string {
  try {
    return decryptCfb(String(password), transportKey)
  } catch {
    return ''
  }
}
