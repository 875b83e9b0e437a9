import { Answer } from '../exchange.ts'
import { defineService } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { netDriveKinds, netDrives } from '../store/netDrives.ts'
import { type Provider, type ProviderRequest, providerSignIns } from '../store/providerSignIns.ts'
import type { World } from '../World.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'

const driveKinds = { baidu: netDriveKinds.baidu, google: netDriveKinds.google, microsoft: netDriveKinds.oneDrive } satisfies Record<Provider, number>

/** The back end of the site where people choose their Google, Microsoft or Baidu account. */
export default defineService({
  base: '/services/account-site',
  routes: {
    'GET /:request'({ world, params }) {
      const request = providerSignIns(world).findRequest(params.request!)
      if (!request) return new Answer(404, {})
      return { provider: request.provider, isForDrive: request.driveFor !== undefined, accounts: accountsAt(world, request) }
    },

    /**
     * Leads back to the page that asked. `escapes` says how often the address escapes its payload: services differ.
     * For a drive the person also allows or refuses, and may let Google's sign-in pass but not its drive.
     */
    'POST /:request'({ world, params, body: { email, escapes, isAllowed, isDriveAllowed } }) {
      const request = providerSignIns(world).findRequest(params.request!)
      if (!request) return new Answer(404, {})
      if (request.driveFor !== undefined) return { address: bindDrive(world, request, email, isAllowed, isDriveAllowed) }
      const uuid = providerSignIns(world).confirm(request, email)
      const { content, offset } = encryptPayload(JSON.stringify({ uuid, email }))
      let escaped = content
      for (let time = 0; time < escapes; time++) escaped = encodeURIComponent(escaped)
      return { address: `${request.origin}/#/redirectPage/${request.provider}?uuid=${uuid}&offset=${offset}&content=${escaped}&type=${request.type}` }
    },
  },
})

function accountsAt(world: World, { provider, driveFor }: ProviderRequest): { userName: string; email: string }[] {
  const known = driveFor === undefined ? accounts(world).teachers : netDrives(world).accounts.filter(({ kind }) => kind === driveKinds[provider])
  return known.filter(({ email }) => email).map(({ userName, email }) => ({ userName, email }))
}

function bindDrive(world: World, { provider, origin, driveFor }: ProviderRequest, email: string, isAllowed: boolean, isDriveAllowed: boolean): string {
  const isGoogle = provider === 'google'
  const drives = netDrives(world)
  if (isAllowed && (isDriveAllowed || !isGoogle)) drives.bind(driveFor!, drives.accountOf(driveKinds[provider], email))
  return `${origin}/#/redirectPage/common?isSuccess=${isAllowed}${isGoogle ? `&isGoogleDrivePermission=${isDriveAllowed}` : ''}`
}
