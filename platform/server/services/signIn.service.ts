import { decryptCfb } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { withAccessToken } from '../store/signedIn.ts'

const { VITE_TRANSPORT_KEY: transportKey = '' } = appSettings('weblogin')

const refusals = {
  'zh-CN': { wrong: '账号或密码错误', unreadable: '请求参数有误' },
  'en-US': { wrong: 'Wrong account or password', unreadable: 'The request is not readable' },
}

/** The service answers in the language of the page. */
function refuse({ headers }: Exchange, reason: keyof (typeof refusals)['zh-CN']) {
  const language = headers['accept-language']?.startsWith('zh') ? 'zh-CN' : 'en-US'
  return newSystem.refusal(refusals[language][reason])
}

/** The authentication service of the new system. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'POST /dmpauth/login/passwordLogin'(exchange) {
      const { username, password } = exchange.body ?? {}
      if (typeof username !== 'string' || typeof password !== 'string') return refuse(exchange, 'unreadable')
      const store = accounts(exchange.world)
      const teacher = store.find(username)
      if (!teacher || readDigest(password) !== teacher.passwordDigest) return refuse(exchange, 'wrong')
      const { accessToken, refreshToken } = store.openSession(teacher)
      return newSystem.success({ access_token: accessToken, refresh_token: refreshToken })
    },

    'GET /dmpauth/jwt/getToken': withAccessToken(({ world }, teacher) =>
      newSystem.success(accounts(world).issueOldToken(teacher))),

    'GET /auth-user/dmpuser/user/getCurrentUserSchoolInfo': withAccessToken(({ world }, teacher) =>
      newSystem.success(accounts(world).record(teacher))),
  },
  controls: {
    /** All tokens given out so far are expired from now on: "access", "old", or both. */
    expireTokens: (world, kind?: 'access' | 'old') => accounts(world).expire(kind),
  },
})

function readDigest(password: string): string {
  try {
    return decryptCfb(password, transportKey)
  } catch {
    return ''
  }
}
