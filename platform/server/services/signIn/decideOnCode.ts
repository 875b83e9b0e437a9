import type { Exchange } from '../../exchange.ts'
import { newSystem } from '../../service.ts'
import { accounts, type Teacher } from '../../store/accounts.ts'
import { type QrCode, qrCodes, scanCodeTypes } from '../../store/qrCodes.ts'
import { explain, type Reason } from './explain.ts'

interface Decision {
  scanCodeType: string
  message: string
}

const typesOfReasons: Partial<Record<Reason, string>> = {
  notBound: scanCodeTypes.notBound,
  notScanned: scanCodeTypes.unauthorized,
}

/**
 * A phone decides on the code that it has scanned: it names a teacher, whom the page with the code then signs in,
 * or there is a reason why not. With a teacher, the WeChat account that has scanned is bound from now on.
 */
export function decideOnCode(exchange: Exchange, uuid: string | undefined, findTeacher: (code: QrCode) => Teacher | Reason): Decision {
  const code = qrCodes(exchange.world).find(uuid)
  if (!code) return { scanCodeType: scanCodeTypes.noCode, message: explain(exchange, 'noQrCode') }
  if (code.isOver) return { scanCodeType: scanCodeTypes.expired, message: explain(exchange, 'expiredQrCode') }
  const found = findTeacher(code)
  if (typeof found === 'string') return { scanCodeType: typesOfReasons[found] ?? scanCodeTypes.failed, message: explain(exchange, found) }
  if (code.wechat) accounts(exchange.world).bindWechat(found, code.wechat)
  code.authorize(found)
  return { scanCodeType: scanCodeTypes.authorized, message: '' }
}

/** For pages that tell the service's text only when it refuses. */
export function refuseUnlessAuthorized(decision: Decision) {
  return decision.scanCodeType === scanCodeTypes.authorized ? newSystem.success(decision) : newSystem.refusal(decision.message)
}
