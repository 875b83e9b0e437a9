/*
 * Opens sessions of the new system for teachers who come from the old one, and renews them. Both
 * getAuthorization routes share one handler, because the decrypted text is looked up in the same
 * way whether it is a phone number or an e-mail address.
 */
import { decryptCbc } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import { Answer, type Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'

const { VITE_CREDENTIAL_KEY: key = '' } = appSettings('webmine')

/** Lets in whom the old system has let in: by phone number or e-mail address, encrypted. */
function authorize({ world, body }: Exchange) {
  const store = accounts(world)
  const teacher = store.find(decryptCbc(body.ciphertext, key, body.secretIv))
  if (!teacher) return newSystem.refusal('账号不存在')
  const { accessToken, refreshToken } = store.openSession(teacher)
  return newSystem.success({
    access_token: accessToken,
    refresh_token: refreshToken,
    token_type: 'Bearer',
    user_id: teacher.userId,
    username: teacher.userName,
    avatar: teacher.userIconPath,
    sub: teacher.telephone,
  })
}

/** The new system's side of the teacher space's own sign-in. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'POST /resource/login/getAuthorization': authorize,
    'POST /resource/login/getMailAuthorization': authorize,

    'POST /auth/oauth2/token'({ world, body }) {
      const store = accounts(world)
      const checked = store.check(body.refresh_token, 'refresh')
      // Whatever the check reports besides valid ends the same way, with status 401.
      if (checked.state !== 'valid') return new Answer(401, { code: 1, msg: '登录已过期，请重新登录' })
      const { accessToken, refreshToken } = store.openSession(checked.teacher)
      // Renewing hands out a new refresh token along with the access token, and the answer goes
      // out bare, without newSystem's wrapping.
      return { access_token: accessToken, refresh_token: refreshToken }
    },
  },
})
