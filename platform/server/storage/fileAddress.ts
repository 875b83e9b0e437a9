import { browserOrigin } from '../address.ts'
import type { Exchange } from '../exchange.ts'

/**
 * The full address of a stored file, given its path ("/files/…"); a saved address is full already. Apps,
 * hosts and viewers stand on different origins and hand each other addresses, so all files are read from
 * one origin of their own.
 */
export function fileAddress(exchange: Pick<Exchange, 'origin' | 'world'>, path: string): string {
  return path.startsWith('/') ? browserOrigin('files', exchange) + path : path
}
