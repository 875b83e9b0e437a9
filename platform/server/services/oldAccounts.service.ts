/*
 * Registers accounts and replaces forgotten passwords for callers who present a code for their
 * phone number or e-mail address. Codes are sent and used under the one purpose 'ANYTHING', so
 * register and changePassword draw on the same codes. Both look the account up first, then check
 * the code, and write to the store last.
 */
import { defineService, oldSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { explain } from './signIn/explain.ts'
import { justRegistered } from './signIn/justRegistered.ts'
import { sendCode } from './signIn/sendCode.ts'

/** Registration and forgotten passwords in the old system, by phone number or e-mail address. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'POST /web/whiteWare/register'(exchange) {
      const { telephone, email, password, code } = exchange.body ?? {}
      // The phone number wins when both are sent.
      const account = telephone ?? email
      const store = accounts(exchange.world)
      // A taken account is refused before the code is touched.
      if (store.find(account)) return oldSystem.refusal(explain(exchange, 'accountTaken'))
      if (!verificationCodes(exchange.world).use(account, 'ANYTHING', code)) return oldSystem.refusal(explain(exchange, 'wrongCode'))
      // Sign-in deletes the teacher from this collection and then asks for no image code, so the
      // exemption lasts for one attempt.
      justRegistered(exchange.world).add(store.register(account, password))
      return oldSystem.success()
    },

    'POST /resource/login/changePassword'(exchange) {
      const { telephone, email, password, code } = exchange.body ?? {}
      const account = telephone ?? email
      const teacher = accounts(exchange.world).find(account)
      if (!teacher) return oldSystem.refusal(explain(exchange, 'noAccount'))
      if (!verificationCodes(exchange.world).use(account, 'ANYTHING', code)) return oldSystem.refusal(explain(exchange, 'wrongCode'))
      // Stored exactly as it comes, because sign-in hashes passwordDigest with the account and a
      // salt; the caller therefore sends a digest.
      teacher.passwordDigest = password
      return oldSystem.success()
    },

    /** Whether an address has an account already. */
    'GET /resource/login/verifyEmail': ({ world, query }) =>
      oldSystem.success(accounts(world).find(query.get('email') ?? '') !== undefined),

    'POST /web/whiteWare/emailCode'(exchange) {
      sendCode(exchange, exchange.body?.email, 'ANYTHING')
      return oldSystem.success()
    },
  },
})
