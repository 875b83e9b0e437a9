import { defineService, newSystem } from '../service.ts'
import { usbBindings } from '../store/usbBindings.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { refuse } from './signIn/explain.ts'
import { findByPassword } from './signIn/findByPassword.ts'
import { tokensOf } from './signIn/tokens.ts'

/** Signing in with a USB drive: the host keeps on the drive what this service has issued for it. */
export default defineService({
  base: '/services/gateway/api/dmpauth/login',
  routes: {
    'POST /usbBind'(exchange) {
      const { username, usbSerial, code } = exchange.body ?? {}
      const teacher = findByPassword(exchange)
      if (!teacher) return refuse(exchange, 'wrongPassword')
      if (!verificationCodes(exchange.world).use(username, 'LOGIN', code)) return refuse(exchange, 'wrongCode')
      return newSystem.success(usbBindings(exchange.world).bind(usbSerial, teacher))
    },

    'POST /usbLogin'(exchange) {
      const teacher = usbBindings(exchange.world).findByCredential(exchange.body)
      return teacher ? tokensOf(exchange.world, teacher) : refuse(exchange, 'wrongDrive')
    },

    'POST /usbUpdateOldBind'(exchange) {
      const { content, usbSerial } = exchange.body ?? {}
      const credential = usbBindings(exchange.world).convert(usbSerial, content)
      return credential ? newSystem.success(credential) : refuse(exchange, 'wrongDrive')
    },

    /** Succeeds also for a drive that isn't bound, so that an unbinding can be repeated. */
    'DELETE /usbUnBind'({ world, query }) {
      usbBindings(world).unbind(query.get('usbSerial') ?? '')
      return newSystem.success(true)
    },
  },
})
