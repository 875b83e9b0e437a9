import { httpClient } from '../../http'
import type { OldReply } from '../../http/envelopes'
import { toFormData } from '../../http/toFormData'
import type { KnownTeacher } from './tokens'

/**
 * The old system's sign-in, by password, code or drive. Paths that begin with "oldSystem", without a slash, go
 * out without the old-system token; so do those of the neighbouring files.
 */

export interface SignInForm {
  telephone?: string
  email?: string
  systemType: number
  versionNumber: string
  [field: string]: string | number | undefined
}

export function whiteWareDoLogin(form: SignInForm): Promise<OldReply<KnownTeacher>> {
  return httpClient.post('oldSystem/cloudClass/web/whiteWare/doLogin', toFormData(form), { headers: { type: 1 } })
}

/** The code that goes with a password and that the sign-in page draws, encrypted. */
export function getAccountLoginCode(): Promise<OldReply<{ content: string; vIpAra: string }>> {
  return httpClient.get('/oldSystem/cloudClass/web/whiteWare/getAccountLoginCode')
}
