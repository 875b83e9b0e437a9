import type { Exchange } from '../../exchange.ts'
import { phone } from '../../store/phone.ts'
import { type Purpose, verificationCodes } from '../../store/verificationCodes.ts'
import { explain } from './explain.ts'

/** By text message or e-mail: both arrive on the board's phone. */
export function sendCode(exchange: Exchange, account: string, purpose: Purpose): void {
  const code = verificationCodes(exchange.world).create(account, purpose)
  phone(exchange.world).receive(account, explain(exchange, 'yourCode').replace('{code}', code))
}
