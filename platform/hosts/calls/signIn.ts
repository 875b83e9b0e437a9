import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

declare module '../types.ts' {
  interface HostState {
    /** The remembered accounts, enciphered by the page. The host stores any text unread. */
    accountHistory?: string
    /** Changes what the host tells of itself. */
    systemData?: Partial<typeof systemData>
  }
}

const systemData = { clientType: 'OLVIO', loginType: '1', systemType: '6', versionNumber: 'v2.1' }

/** Google's or Microsoft's page, in a further window. */
const openProvider = (host: HostPage, address: string) => host.openSignIn(address)

export default defineHostFeature({
  calls: {
    thirdPartyLogin: openProvider,
    googleLogin: openProvider,
    cloudStorageAuthorization: { run: openProvider, kinds: ['Android'] },
    getSystemData: { run: (host) => JSON.stringify({ ...systemData, ...host.state.systemData }), signal: true },
    getAccountHistory: (host) => host.state.accountHistory ?? '',
    saveAccountHistory: (host, text: string) => host.remember({ accountHistory: text }),
  },
})
