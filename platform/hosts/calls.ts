import type { HostPage } from './HostPage.ts'
import type { HostKind, HostState } from './types.ts'

/** One operation that hosts offer to pages. */
export interface HostCallDefinition {
  /** What the host does and answers. The Android host answers texts, the others whatever this gives. */
  run(host: HostPage, ...args: any[]): unknown // oxlint-disable-line typescript/no-explicit-any -- each call reads its own arguments
  /** The kinds that have the operation; all three when missing. */
  kinds?: HostKind[]
  /** Names of apps whose windows have the operation; all when missing. */
  apps?: string[]
  /** On the Qt host the answer comes as a signal: `<name>Changed`, or another that is named. */
  signal?: boolean | string
}

/** A feature's share of the hosts. Every file in `calls/` exports one as its default. */
export interface HostFeature {
  calls?: Record<string, HostCallDefinition | HostCallDefinition['run']>
  /** Properties of the Qt host's channel object. */
  qtProperties?: Record<string, (host: HostPage) => unknown>
  /** Runs before the page's own scripts, also in a plain browser: to put things into storage, say. */
  prepare?(host: HostPage): void
  /** Runs in every open page when what the host remembers was changed from outside of it. */
  stateChanged?(host: HostPage, change: Partial<HostState>): void
}

export function defineHostFeature(feature: HostFeature): HostFeature {
  return feature
}

const features = Object.values(import.meta.glob<HostFeature>('./calls/*.ts', { eager: true, import: 'default' }))

export function prepareFeatures(host: HostPage): void {
  for (const feature of features) feature.prepare?.(host)
}

export function tellFeatures(host: HostPage, change: Partial<HostState>): void {
  for (const feature of features) feature.stateChanged?.(host, change)
}

export function qtProperties(host: HostPage): Record<string, unknown> {
  const properties = features.flatMap((feature) => Object.entries(feature.qtProperties ?? {}))
  return Object.fromEntries(properties.map(([name, read]) => [name, read(host)]))
}

export interface Operation {
  name: string
  /** The signal that brings the answer on the Qt host. */
  signal: string | undefined
  /** Records the call and runs it. */
  call(args: unknown[]): unknown
}

export function operationsOf(host: HostPage): Operation[] {
  return features
    .flatMap((feature) => Object.entries(feature.calls ?? {}))
    .map(([name, given]): [string, HostCallDefinition] => [name, typeof given === 'function' ? { run: given } : given])
    .filter(([, { kinds, apps }]) => (!kinds || kinds.includes(host.kind)) && (!apps || apps.includes(host.app)))
    .map(([name, definition]) => ({
      name,
      signal: definition.signal === true ? `${name}Changed` : definition.signal || undefined,
      call(args) {
        host.send({ type: 'call', call: { at: Date.now(), app: host.app, page: host.page, name, args } })
        if (!host.state.failingCalls?.includes(name)) return definition.run(host, ...args)
        // Pages of the Qt host never learn of it.
        if (host.kind !== 'QT') throw new Error(`The host can't do ${name}`)
      },
    }))
}
