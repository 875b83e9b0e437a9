import { Answer, type Exchange } from '../exchange.ts'
import type { Handler } from '../service.ts'
import { oldSystem } from '../service.ts'
import { accounts, type Teacher } from './accounts.ts'

type TeacherHandler = (exchange: Exchange, teacher: Teacher) => unknown

/** For services of the old system: they take the header `token` and tell an expired session by state "106". */
export function withOldToken(handler: TeacherHandler): Handler {
  return (exchange) => {
    const checked = accounts(exchange.world).check(exchange.headers.token, 'old')
    return checked.state === 'valid' ? handler(exchange, checked.teacher) : oldSystem.expired()
  }
}

/** For services of the new system: they take a bearer token and answer 424 to an expired one, 401 to a bad one. */
export function withAccessToken(handler: TeacherHandler): Handler {
  return (exchange) => {
    const checked = accounts(exchange.world).check(exchange.headers.authorization, 'access')
    if (checked.state === 'valid') return handler(exchange, checked.teacher)
    return checked.state === 'expired' ? new Answer(424, {}) : new Answer(401, {})
  }
}
