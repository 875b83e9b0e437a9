import { randomInt } from 'node:crypto'
import { decryptCbc, encryptCbc, md5 } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { withOldToken } from '../store/signedIn.ts'
import { usbBindings } from '../store/usbBindings.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { worldPart } from '../World.ts'
import { explain, type Reason } from './signIn/explain.ts'
import { justRegistered } from './signIn/justRegistered.ts'

const { VITE_CREDENTIAL_KEY: key = '', VITE_PASSWORD_SALT: salt = '' } = appSettings('webmine')

/** Codes that a sign-in page has drawn and nobody has used yet. */
const openCodes = worldPart(() => new Set<string>())

/**
 * The old system takes the key of a bound drive, a code from a text message, or a salted digest of the password with
 * the code of the page's image.
 * The pages for e-mail accounts (`etcType` 1) have no such image.
 */
function findTeacher({ world, body }: Exchange): Teacher | Reason {
  const { telephone, email, password, code, vCode, userKey, etcType } = body as Record<string, string | undefined>
  if (userKey !== undefined) return usbBindings(world).findByKey(userKey) ?? 'wrongDrive'
  const account = telephone ?? email ?? ''
  const teacher = accounts(world).find(account)
  if (vCode !== undefined) {
    if (!teacher) return 'noAccount'
    return verificationCodes(world).use(account, 'ANYTHING', vCode) ? teacher : 'wrongCode'
  }
  const needsCode = etcType !== '1' && !(teacher && justRegistered(world).delete(teacher))
  if (needsCode && !openCodes(world).delete(code ?? '')) return 'wrongCode'
  return teacher && password === md5(teacher.passwordDigest + account + salt) ? teacher : 'wrongPassword'
}

export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /web/whiteWare/getAccountLoginCode'({ world }) {
      const code = String(randomInt(1000, 10_000))
      const vector = String(randomInt(10 ** 12)).padStart(16, '0')
      openCodes(world).add(code)
      return oldSystem.success({ content: encryptCbc(code, key, vector), vIpAra: vector })
    },

    'POST /web/whiteWare/doLogin'(exchange) {
      const found = findTeacher(exchange)
      if (typeof found === 'string') return oldSystem.refusal(explain(exchange, found))
      const store = accounts(exchange.world)
      return oldSystem.success({ token: store.issueOldToken(found), sessionUser: store.record(found) })
    },

    /** Answers the drive's new key. The password comes as its bare digest. */
    'POST /web/whiteWare/bindingUDisk'(exchange) {
      const { telephone, password, userCode, code } = exchange.body ?? {}
      if (!openCodes(exchange.world).delete(code)) return oldSystem.refusal(explain(exchange, 'wrongCode'))
      const teacher = accounts(exchange.world).find(telephone)
      return teacher && teacher.passwordDigest === password
        ? oldSystem.success(usbBindings(exchange.world).bindByKey(userCode, teacher))
        : oldSystem.refusal(explain(exchange, 'wrongPassword'))
    },

    /** A new token for whom the page still knows by phone number. */
    'POST /web/whiteWare/acquireToken'({ world, body }) {
      const store = accounts(world)
      const teacher = store.find(decryptCbc(body.ciphertext, key, body.secretIv))
      return teacher ? oldSystem.success(store.issueOldToken(teacher)) : oldSystem.refusal('账号不存在')
    },

    'POST /resource/login/exitLogin': withOldToken(({ world, headers }) => {
      const store = accounts(world)
      for (const token of [headers.token, headers.authorization]) store.revoke(String(token ?? '').replace(/^Bearer /, ''))
      return oldSystem.success()
    }),
  },
  controls: {
    /** What a person reads in the image. */
    loginCode: (world) => [...openCodes(world)].at(-1),
  },
})
