import { randomUUID } from 'node:crypto'
import { encodeBase64 } from '@teaching/ciphers'
import { defineService, newSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { phone } from '../store/phone.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { worldPart } from '../World.ts'
import { type Captcha, drawCaptcha, hits } from './signIn/drawCaptcha.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'
import { refuse } from './signIn/explain.ts'
import { findByCode } from './signIn/findByCode.ts'
import { sendCode } from './signIn/sendCode.ts'
import { tokensOf } from './signIn/tokens.ts'

/** Pictures that nobody has clicked yet, and what proves a good click; both by the picture's token. */
const captchas = worldPart(() => ({ open: new Map<string, Captcha>(), passed: new Map<string, string>() }))

/** The captcha service has an envelope of its own inside the usual one. */
const captchaReply = (repCode: '0000' | '9999', repData: object | null = null) => newSystem.success({ repCode, repData })

/** A click on the right shape sends one code, and the code signs in or proves whose an account is. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /code/shape/create'({ world }) {
      const captcha = drawCaptcha()
      const token = randomUUID()
      captchas(world).open.set(token, captcha)
      const { content: originalImageBase64, offset: secretKey } = encryptPayload(encodeBase64(captcha.picture))
      const { content: targetShapeIcon } = encryptPayload(encodeBase64(captcha.targetIcon), secretKey)
      return captchaReply('0000', { originalImageBase64, targetShapeIcon, secretKey, token })
    },

    /** One try a picture. */
    'POST /code/shape/check'({ world, query }) {
      const { open, passed } = captchas(world)
      const token = query.get('token') ?? ''
      const captcha = open.get(token)
      open.delete(token)
      if (!captcha || !hits(captcha, Number(query.get('clickX')), Number(query.get('clickY')))) return captchaReply('9999')
      const captchaVerification = randomUUID()
      passed.set(token, captchaVerification)
      return captchaReply('0000', { captchaVerification })
    },

    'POST /dmpauth/verificationCode/send'(exchange) {
      const { account, bizType, captchaVerification, token } = exchange.body ?? {}
      const { passed } = captchas(exchange.world)
      if (!captchaVerification || passed.get(token) !== captchaVerification) return refuse(exchange, 'wrongCaptcha')
      passed.delete(token)
      const isKnown = accounts(exchange.world).find(account) !== undefined
      if (bizType === 'REGISTER' && isKnown) return refuse(exchange, 'accountTaken')
      if (bizType === 'CHANGE_PWD' && !isKnown) return refuse(exchange, 'noAccount')
      sendCode(exchange, account, bizType)
      return newSystem.success()
    },

    /** Ties the page's `token` to a value that the registration or the new password needs as its `code`. */
    'POST /dmpauth/verificationCode/check'(exchange) {
      const { account, bizType, code, token } = exchange.body ?? {}
      const codes = verificationCodes(exchange.world)
      return codes.isGood(account, bizType, code)
        ? newSystem.success(encryptPayload(codes.prove(account, bizType, token)))
        : refuse(exchange, 'wrongCode')
    },

    'POST /dmpauth/login/verifyCodeLogin'(exchange) {
      const found = findByCode(exchange)
      return typeof found === 'string' ? refuse(exchange, found) : tokensOf(exchange.world, found)
    },
  },
  controls: {
    /** Where to click in the newest captcha. */
    captchaTarget(world) {
      const { x, y } = [...captchas(world).open.values()].at(-1) ?? {}
      return { x, y }
    },
    /** The newest code that went to a phone number or an e-mail address. */
    sentCode: (world, account: string) => phone(world).messages.find(({ to }) => to === account)?.text.match(/\d{6}/)?.[0],
    expireCodes: (world) => verificationCodes(world).expireAll(),
  },
})
