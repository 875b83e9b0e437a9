import { browserOrigin } from '../../address.ts'
import type { Exchange } from '../../exchange.ts'
import type { Teacher } from '../../store/accounts.ts'
import { type Provider, providerSignIns } from '../../store/providerSignIns.ts'

/** Gives the address at which the teacher lets the platform into a drive. */
export function askForDrive(exchange: Exchange, teacher: Teacher, provider: Provider): string {
  const { world, origin } = exchange
  const request = providerSignIns(world).ask({ provider, origin, type: 'drive', codeUuid: '', driveFor: teacher.userId })
  return `${browserOrigin('account-site', exchange)}/?request=${request}`
}
