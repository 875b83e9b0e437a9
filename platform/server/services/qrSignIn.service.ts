import { browserOrigin } from '../address.ts'
import type { Exchange } from '../exchange.ts'
import { defineService, newSystem } from '../service.ts'
import { accounts, demoAccount } from '../store/accounts.ts'
import { QrCode, qrCodes, type QrKind, scanCodeTypes } from '../store/qrCodes.ts'
import { verificationCodes } from '../store/verificationCodes.ts'
import { decideOnCode, refuseUnlessAuthorized } from './signIn/decideOnCode.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'
import { findByCode } from './signIn/findByCode.ts'
import { findByPassword } from './signIn/findByPassword.ts'
import { refuse } from './signIn/explain.ts'
import { tokensOf } from './signIn/tokens.ts'

const base = '/services/gateway/api/dmpauth/login'
const phonePages: Record<QrKind, string> = { wechat: 'scan-callback-cn', international: 'scan-callback-en' }

/** The WeChat account with which a phone scans unless its owner takes another. */
const usualWechat = 'wechat-xiaoyu'

/** What both kinds of codes have in common, each at an address of its own. */
function routesOf(kind: QrKind) {
  return {
    [`GET /${kind}/getQrCodePath`](exchange: Exchange) {
      const clientType = exchange.query.get('clientType') ?? ''
      const code = qrCodes(exchange.world).add(new QrCode(kind, (uuid, wechat = usualWechat) => {
        const params = new URLSearchParams({ ...(kind === 'wechat' && { code: wechat }), uuid, clientType })
        return `${browserOrigin('weblogin', exchange)}/#/auth/${phonePages[kind]}?${params}`
      }))
      const webSocketPath = `${exchange.origin.replace(/^http/, 'ws')}${base}/qrcode/socket?uuid=${code.uuid}`
      return newSystem.success({ ...encryptPayload(code.phoneAddress()), webSocketPath })
    },

    /** A code lets in once, and only where it was made. */
    [`POST /${kind}/login`](exchange: Exchange) {
      const code = qrCodes(exchange.world).find(exchange.body?.uuid)
      const teacher = code?.kind === kind ? code.takeTeacher() : undefined
      return teacher ? tokensOf(exchange.world, teacher) : refuse(exchange, 'noQrCode')
    },

    [`GET /${kind}/scan`]({ world, query }: Exchange) {
      qrCodes(world).find(query.get('uuid'))?.scan(query.get('code') ?? '')
      return newSystem.success()
    },

    [`POST /${kind}/passwordLogin`]: (exchange: Exchange) =>
      newSystem.success(decideOnCode(exchange, exchange.body?.uuid, () => findByPassword(exchange) ?? 'wrongPassword')),

    [`POST /${kind}/verifyCodeLogin`]: (exchange: Exchange) =>
      newSystem.success(decideOnCode(exchange, exchange.body?.uuid, () => findByCode(exchange))),
  }
}

/** Signing in by QR code: a page shows it, a phone scans it and names the teacher. */
export default defineService({
  base,
  routes: {
    ...routesOf('wechat'),
    ...routesOf('international'),

    'GET /wechat/auth': (exchange) =>
      newSystem.success(decideOnCode(exchange, exchange.query.get('uuid') ?? '', ({ wechat }) =>
        wechat ? accounts(exchange.world).findByWechat(wechat) ?? 'notBound' : 'notScanned')),

    /** A phone number that nobody has registered yet is registered with it. */
    'POST /wechat/bind'(exchange) {
      const { uuid, phone, code } = exchange.body ?? {}
      return refuseUnlessAuthorized(decideOnCode(exchange, uuid, () => {
        const store = accounts(exchange.world)
        if (!verificationCodes(exchange.world).use(phone, 'LOGIN', code)) return 'wrongCode'
        return store.find(phone) ?? store.register(phone)
      }))
    },
  },
  sockets: {
    '/qrcode/socket'(socket, { world, query }) {
      const code = qrCodes(world).find(query.get('uuid'))
      if (code) code.connect(socket)
      else socket.close()
    },
  },
  controls: {
    /** Where a phone goes that scans the newest code; `wechat` names another account than the demo teacher's. */
    scanQrCode: (world, wechat?: string) => qrCodes(world).newest?.phoneAddress(wechat),
    /** Plays the phone for the newest code: "2002" scanned, "2003" cancelled, "2004" expired, "2008" signed in as the demo teacher. */
    reportQrCode(world, scanCodeType: string) {
      const code = qrCodes(world).newest
      if (scanCodeType === scanCodeTypes.authorized) code?.authorize(accounts(world).find(demoAccount)!)
      else code?.report(scanCodeType)
    },
  },
})
