import { connectQtSignals, getQtHost, hostObject } from './hostObjects'
import { useWebviewStore, WebviewEnv } from './webviewStore'

/** A host that never answers must not hold a teacher up. */
export const answerLimitMs = 5000

/** The kind of host at this moment; start-up finds it. */
export function currentEnv(): WebviewEnv | null {
  return useWebviewStore().webviewEnv
}

/**
 * Calls a host's method. Without a host nothing happens, and Qt methods never answer. Each feature declares its
 * calls in a file of its own, named after what they are for.
 */
export async function callHost(name: string, ...args: unknown[]): Promise<unknown> {
  const env = currentEnv()
  if (!env) return undefined
  const host = await hostObject(env)
  if (!host) return undefined
  const answer = await host[name]!(...args)
  return env === WebviewEnv.QT ? undefined : answer
}

/**
 * Calls a method that the Qt host answers by the signal `<name>Changed`. Two calls of one method must not
 * overlap there: both would take the first answer.
 */
export async function askHost(name: string, ...args: unknown[]): Promise<unknown> {
  if (currentEnv() !== WebviewEnv.QT) return callHost(name, ...args)
  const host = await getQtHost()
  if (!host) return undefined
  return new Promise((resolve) => {
    connectQtSignals({ [`${name}Changed`]: resolve })
    ;(host[name] as (...args: unknown[]) => void)(...args)
  })
}

/** An answer that is a text; empty when the host gives none. */
export function textOf(answer: unknown): string {
  return answer === undefined || answer === null ? '' : String(answer)
}

/** For operations that only some versions of a host have. */
export async function hostOffers(name: string): Promise<boolean> {
  const env = currentEnv()
  return env !== null && typeof (await hostObject(env))?.[name] === 'function'
}
