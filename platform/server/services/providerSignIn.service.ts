/*
 * Signs teachers in through a Google or Microsoft identity. It starts with getAuthorizationCode,
 * which records a request and answers the encrypted address of the account site; the later routes
 * refer to the chosen identity by a uuid. The auth and register routes only look that identity up,
 * so that another step can follow, while login, preLogin and doLogin take it as the last step. The
 * same starting address also serves teachers who are already signed in and want to connect a
 * drive.
 */
import { decryptCbc } from '@teaching/ciphers'
import { browserOrigin } from '../address.ts'
import { appSettings } from '../appSettings.ts'
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { type Provider, providerSignIns } from '../store/providerSignIns.ts'
import { scanCodeTypes } from '../store/qrCodes.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { askForDrive } from './netDrives/askForDrive.ts'
import { decideOnCode, refuseUnlessAuthorized } from './signIn/decideOnCode.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'
import { refuse } from './signIn/explain.ts'
import { tokensOf } from './signIn/tokens.ts'

const { VITE_PAYLOAD_KEY: key = '' } = appSettings('weblogin')

/** By `bizType`: the sign-in app sends 7 and 8, the teacher space nothing and 4. */
const providers: Record<string, Provider> = { '': 'google', 7: 'google', 4: 'microsoft', 8: 'microsoft' }

/** The teacher space asks by the same address for the drives of teachers who are signed in. */
const driveProviders: Record<string, Provider> = { 3: 'google', 5: 'microsoft' }

/**
 * Relies on its caller having found bizType in driveProviders; that is what the two non-null
 * assertions rest on.
 */
const askForProvidersDrive = withAccessToken((exchange, teacher) => {
  const redirectUrl = askForDrive(exchange, teacher, driveProviders[exchange.query.get('bizType')!]!)
  return newSystem.success(encryptPayload(JSON.stringify({ redirectUrl })))
})

/** Signing in with a Google or Microsoft account. People choose it at `sites/account-site`, which leads back to the app. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /uni-login/login/getAuthorizationCode'(exchange) {
      const { world, origin, query } = exchange
      // Has to come before the lookup in providers, which lacks 3 and 5 and would lead to a
      // refusal. Only this branch asks for an access token.
      if (driveProviders[query.get('bizType') ?? '']) return askForProvidersDrive(exchange)
      // A missing bizType counts as '' and so means Google, while an unlisted one such as 6 is
      // refused.
      const provider = providers[query.get('bizType') ?? '']
      if (!provider) return refuse(exchange, 'noProvider')
      // The codeUuid travels with the request so that preLogin can later tell which page's code to
      // decide on.
      const request = providerSignIns(world).ask({ provider, origin, type: query.get('type') ?? 'web', codeUuid: query.get('uuid') ?? '' })
      const redirectUrl = `${browserOrigin('account-site', exchange)}/?request=${request}`
      return newSystem.success(encryptPayload(JSON.stringify({ redirectUrl })))
    },

    'POST /dmpauth/thirdparty/:provider/auth'(exchange) {
      const { uuid, content, offset } = exchange.body ?? {}
      const identity = providerSignIns(exchange.world).find(uuid)
      // The encrypted content has to name the same e-mail address as the identity. Content that
      // cannot be read gives undefined here and ends in the same refusal.
      if (!identity || readPayload(content, offset)?.email !== identity.email) return refuse(exchange, 'noIdentity')
      // An address without an account is still a success: the noUser type tells the page so, and
      // register can follow with the same uuid, because the identity was only looked up.
      const isKnown = accounts(exchange.world).find(identity.email) !== undefined
      return newSystem.success({ scanCodeType: isKnown ? scanCodeTypes.authorized : scanCodeTypes.noUser, uuId: uuid, account: identity.email })
    },

    /** The new password comes as its bare digest. */
    'POST /dmpauth/thirdparty/:provider/register'(exchange) {
      const { username, password, uuid } = exchange.body ?? {}
      const store = accounts(exchange.world)
      if (providerSignIns(exchange.world).find(uuid)?.email !== username) return refuse(exchange, 'noIdentity')
      // Checked before register, so an existing account is not registered a second time.
      if (store.find(username)) return refuse(exchange, 'accountTaken')
      store.register(username, password)
      return newSystem.success({ scanCodeType: scanCodeTypes.authorized, uuId: uuid })
    },

    'POST /dmpauth/thirdparty/:provider/login'(exchange) {
      const identity = providerSignIns(exchange.world).take(exchange.query.get('uuid') ?? '')
      const teacher = accounts(exchange.world).find(identity?.email ?? '')
      return teacher ? tokensOf(exchange.world, teacher) : refuse(exchange, 'noIdentity')
    },

    /** From the phone: the page with the code is signed in. */
    'POST /dmpauth/login/qrcode/:provider/preLogin'(exchange) {
      const identity = providerSignIns(exchange.world).take(exchange.query.get('uuid') ?? '')
      // The callback yields either the teacher or the reason for a refusal. The codeUuid is the
      // one given to getAuthorizationCode when the request was made.
      return refuseUnlessAuthorized(decideOnCode(exchange, identity?.request.codeUuid, () =>
        accounts(exchange.world).find(identity?.email ?? '') ?? 'noIdentity'))
    },

    /** The teacher space's way. Whoever comes for the first time gets an account. */
    'POST /uni-login/login/doLogin'(exchange) {
      const { uuid, email } = exchange.body ?? {}
      const store = accounts(exchange.world)
      if (providerSignIns(exchange.world).take(uuid)?.email !== email) return refuse(exchange, 'noIdentity')
      // An account made here is registered without a password; a returning teacher keeps the
      // existing one.
      const teacher = store.find(email) ?? store.register(email)
      return newSystem.success({ token: store.issueOldToken(teacher), sessionUser: store.record(teacher) })
    },
  },
})

/**
 * Turns failures of decryption and of JSON parsing alike into undefined, so a caller can refuse
 * instead of throwing. The return type is only asserted, so the caller has to compare the e-mail
 * address itself.
 */
function readPayload(content: string, offset: string): { email: string } | undefined {
  try {
    return JSON.parse(decryptCbc(content, key, offset))
  } catch {
    return undefined
  }
}
