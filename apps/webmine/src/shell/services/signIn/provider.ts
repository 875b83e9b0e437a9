import { httpClient } from '../../http'
import type { Reply } from '../../http/envelopes'
import { SKIP_TOKEN } from '../../http/prepareRequest'
import type { KnownTeacher } from './tokens'

/** Signing in with Google and Microsoft. */

export function getUniLoginAuthorizationCode(bizType?: string | number): Promise<Reply<{ content: string; offset: string }>> {
  return httpClient.get('uni-login/login/getAuthorizationCode', { bizType }, { headers: { [SKIP_TOKEN]: true } })
}

export function uniLoginDoLogin(request: object): Promise<Reply<KnownTeacher>> {
  return httpClient.post('uni-login/login/doLogin', request)
}
