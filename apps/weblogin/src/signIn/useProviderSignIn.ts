import { useAction } from '@teaching/forms'
import type { Provider } from '../api/thirdParty'
import { webviewBridge } from '../shell/bridge'
import { isInHost } from '../shell/bridge/hosts'
import { loadForPress } from '../ui/loadLater'

/** Has the host open a provider's sign-in page, whose landing page ends the sign-in. A plain browser opens nothing. */
export function useProviderSignIn(describeClient: () => Promise<{ systemType: string; versionNumber: string }>) {
  return useAction('start a sign-in with a provider', async (provider: Provider) => {
    // The screen shows before the request client has come.
    const { fetchProviderAddress } = await loadForPress(() => import('../account/fetchProviderAddress'))
    const address = await fetchProviderAddress(provider, { ...await describeClient(), type: 'web' })
    if (address && isInHost()) await webviewBridge.thirdPartyLogin(address)
  })
}
