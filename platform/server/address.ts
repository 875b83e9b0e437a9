import type { HostKind } from '../hosts/types.ts'
import type { Exchange } from './exchange.ts'

/**
 * Where a request came in. Each app has an origin of its own for each kind of host, as apps clear or read
 * each other's storage otherwise: `webmine.windows.localhost`. A board name behind the kind
 * (`webmine.windows-lesson1.localhost`) opens a world of its own, with its own teachers, files and hosts.
 */
export type Address =
  | { place: 'door' }
  | { place: 'app'; app: string; kind: HostKind; board: string }

export const demoBoard = 'demo'

/** The origin on which all apps stand side by side, as a deployment serves them. Their windows share one storage there. */
export const deployment = 'dist'

const kinds: Record<string, HostKind> = { windows: 'Windows', qt: 'QT', android: 'Android', browser: 'Browser' }

export function readAddress(host = ''): Address {
  const labels = host.replace(/:\d+$/, '').toLowerCase().split('.')
  if (labels.at(-1) !== 'localhost') return { place: 'door' }
  const [app, hostLabel = ''] = labels
  const [kindLabel = '', board = demoBoard] = splitOnce(hostLabel, '-')
  const kind = kinds[kindLabel]
  return app && kind && labels.length === 3 ? { place: 'app', app, kind, board } : { place: 'door' }
}

/** The origin of an app or site as a plain browser of the same board opens it. */
export function browserOrigin(app: string, { origin, world: { board } }: Pick<Exchange, 'origin' | 'world'>): string {
  return `http://${app}.browser${board === demoBoard ? '' : `-${board}`}.localhost:${new URL(origin).port}`
}

function splitOnce(text: string, separator: string): string[] {
  const at = text.indexOf(separator)
  return at < 0 ? [text] : [text.slice(0, at), text.slice(at + 1)]
}
