/*
 * Creates teachers and replaces forgotten passwords, both only with a proof that a code was
 * checked for that purpose. Registering serves two routes: one gives tokens to the caller, the
 * other hands the new teacher to a waiting QR code page. Failures travel as a reason in text until
 * they are turned into a refusal.
 */
import type { Exchange } from '../exchange.ts'
import regions from '../seed/regions.json' with { type: 'json' }
import { defineService, newSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { decideOnCode, refuseUnlessAuthorized } from './signIn/decideOnCode.ts'
import { type Reason, refuse } from './signIn/explain.ts'
import { tokensOf } from './signIn/tokens.ts'

/** New passwords come as their bare digest, with the proof that a code has been checked. */
function register({ world, body }: Exchange): Teacher | Reason {
  const { username, password } = body ?? {}
  const store = accounts(world)
  // A taken name is refused before the proof is used at all.
  if (store.find(username)) return 'accountTaken'
  return verificationCodes(world).useProof(username, 'REGISTER', body) ? store.register(username, password) : 'wrongCode'
}

/** Registration and forgotten passwords in the new system. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /auth-user/dmpuser/local/getAllLocalInfo': () => newSystem.success(regions),

    'POST /dmpauth/login/registerAndLogin'(exchange) {
      // A teacher is an object and a reason is a string, so the type alone tells success from
      // failure.
      const registered = register(exchange)
      return typeof registered === 'string' ? refuse(exchange, registered) : tokensOf(exchange.world, registered)
    },

    /** From the phone: the page with the code is signed in. */
    'POST /dmpauth/login/qrcode/registerAndLogin': (exchange) =>
      refuseUnlessAuthorized(decideOnCode(exchange, exchange.body?.uuid, () => register(exchange))),

    'PUT /dmpauth/login/changePassword'(exchange) {
      const { username, password } = exchange.body ?? {}
      const teacher = accounts(exchange.world).find(username)
      if (!teacher) return refuse(exchange, 'noAccount')
      // The purpose differs from the one for registering, so each route asks for its own kind of
      // proof.
      if (!verificationCodes(exchange.world).useProof(username, 'CHANGE_PWD', exchange.body)) return refuse(exchange, 'wrongCode')
      teacher.passwordDigest = password
      return newSystem.success(true)
    },
  },
})
