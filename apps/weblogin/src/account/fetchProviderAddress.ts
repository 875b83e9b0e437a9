import { isWebAddress } from '@teaching/web-address'
import { decryptServerPayload } from '../api/decryptServerPayload'
import { getAuthorizationCode, type Provider } from '../api/thirdParty'

const bizTypes = { google: '7', microsoft: '8' } as const

type AuthorizationRequest = Omit<Parameters<typeof getAuthorizationCode>[0], 'bizType'>

/** The provider's sign-in page; undefined when the service names none that may be opened. */
export async function fetchProviderAddress(provider: Provider, request: AuthorizationRequest): Promise<string | undefined> {
  const { content, offset } = await getAuthorizationCode({ ...request, bizType: bizTypes[provider] })
  const { redirectUrl } = JSON.parse(decryptServerPayload(content, offset)) as { redirectUrl?: unknown }
  return isWebAddress(redirectUrl) ? redirectUrl : undefined
}
