import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { withAccessToken } from '../store/signedIn.ts'
import { findByPassword } from './signIn/findByPassword.ts'
import { refuse } from './signIn/explain.ts'
import { tokensOf } from './signIn/tokens.ts'

/** The authentication service of the new system. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'POST /dmpauth/login/passwordLogin'(exchange) {
      const teacher = findByPassword(exchange)
      return teacher ? tokensOf(exchange.world, teacher) : refuse(exchange, 'wrongPassword')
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
