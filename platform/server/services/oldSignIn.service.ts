import { randomInt } from 'node:crypto'
import { decryptCbc, encryptCbc, md5 } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { withOldToken } from '../store/signedIn.ts'
import { worldPart } from '../World.ts'

const { VITE_CREDENTIAL_KEY: key = '', VITE_PASSWORD_SALT: salt = '' } = appSettings('webmine')

/** Codes that a sign-in page has drawn and nobody has used yet. */
const openCodes = worldPart(() => new Set<string>())

/** The old system's sign-in: a salted digest of the password, with the code of the page's image. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    'GET /web/whiteWare/getAccountLoginCode'({ world }) {
      const code = String(randomInt(1000, 10_000))
      const vector = String(randomInt(10 ** 12)).padStart(16, '0')
      openCodes(world).add(code)
      return oldSystem.success({ content: encryptCbc(code, key, vector), vIpAra: vector })
    },

    'POST /web/whiteWare/doLogin'({ world, body }) {
      const { telephone, email, password, code } = body as Record<string, string>
      if (!openCodes(world).delete(code ?? '')) return oldSystem.refusal('验证码错误')
      const account = telephone ?? email ?? ''
      const store = accounts(world)
      const teacher = store.find(account)
      if (!teacher || password !== md5(teacher.passwordDigest + account + salt)) return oldSystem.refusal('账号或密码错误')
      return oldSystem.success({ token: store.issueOldToken(teacher), sessionUser: store.record(teacher) })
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
