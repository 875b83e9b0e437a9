import type { Exchange } from '../../exchange.ts'
import { accounts, type Teacher } from '../../store/accounts.ts'
import { verificationCodes } from '../../store/verificationCodes.ts'
import type { Reason } from './explain.ts'

/** The teacher whom `username` and `code` of a request name; the code is used up. */
export function findByCode({ world, body }: Exchange): Teacher | Reason {
  const account = String(body?.username)
  const teacher = accounts(world).find(account)
  if (!teacher) return 'noAccount'
  return verificationCodes(world).use(account, 'LOGIN', body.code) ? teacher : 'wrongCode'
}
