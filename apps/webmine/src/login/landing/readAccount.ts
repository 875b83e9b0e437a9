import { logFailure } from '@teaching/failure-log'
import { decryptAes } from '../../shell/http/ciphers'

/** Whom a provider has let in. */
export interface ProviderAccount {
  uuid: string
  email: string
}

/** Opens what the service has put into the address, where a "+" has become a blank on its way. */
export function readAccount(content: string, offset: string): ProviderAccount | undefined {
  try {
    return JSON.parse(decryptAes(content.replaceAll(' ', '+'), offset)) as ProviderAccount
  } catch (error) {
    logFailure('read the account of a provider', error)
    return undefined
  }
}
