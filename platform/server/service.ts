import type { WebSocket } from 'ws'
import type { Exchange } from './exchange.ts'
import type { World } from './World.ts'

/** What a handler gives is sent as JSON with status 200, unless it is an `Answer`. */
export interface Handler {
  (exchange: Exchange): unknown
  /** The body is a file, whatever its type says, and comes as a `Uint8Array`. */
  takesFile?: boolean
}

export type SocketHandler = (socket: WebSocket, exchange: Exchange) => void

/** One back end, or one subject of it. Every file `services/*.service.ts` exports one as its default. */
export interface Service {
  /** Where the service stands on every app's origin; several places when several back ends offer the same. */
  base: string | string[]
  /** Keys are method and path behind the base, with `:names`: "GET /user/:id". A last "*" takes any rest. */
  routes: Record<string, Handler>
  /** Sockets by path behind the base. */
  sockets?: Record<string, SocketHandler>
  /** Switches for people and tests, called by name through the control address: "expireTokens". */
  controls?: Record<string, (world: World, value: any) => unknown> // oxlint-disable-line typescript/no-explicit-any -- a control reads its own value
}

export function takesFile(handler: Handler): Handler {
  return Object.assign(handler, { takesFile: true })
}

export function defineService(service: Service): Service {
  return service
}

/** The envelope of the new system: {code, msg, data}. */
export const newSystem = {
  success: (data: unknown = null) => ({ code: 0, msg: '', data }),
  refusal: (msg: string) => ({ code: 1, msg, data: null }),
}

/** The envelope of the old system: `code` is the text shown to the teacher. */
export const oldSystem = {
  success: (data: unknown = null) => ({ success: true, state: '1', code: '', data }),
  refusal: (code: string) => ({ success: false, state: '2', code, data: null }),
  expired: () => ({ success: false, state: '106', code: '登录已过期', data: null }),
}
