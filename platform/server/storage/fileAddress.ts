import { demoBoard } from '../address.ts'
import type { Exchange } from '../exchange.ts'

/**
 * The full address of a stored file, given its path ("/files/…"); a saved address is full already. Apps,
 * hosts and viewers stand on different origins and hand each other addresses, so all files are read from
 * one origin of their own.
 */
export function fileAddress({ origin, world: { board } }: Pick<Exchange, 'origin' | 'world'>, path: string): string {
  if (!path.startsWith('/')) return path
  const host = `files.browser${board === demoBoard ? '' : `-${board}`}.localhost`
  return `http://${host}:${new URL(origin).port}${path}`
}
