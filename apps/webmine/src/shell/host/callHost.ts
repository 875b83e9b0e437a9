import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { connectQtSignals, getQtHost, hostObject } from './hostObjects'
import { useWebviewStore, WebviewEnv } from './webviewStore'

/** The kind of host at this moment; start-up finds it. */
export function currentEnv(): WebviewEnv | null {
  return useWebviewStore().webviewEnv
}

/**
 * Calls a host's method. There is no answer without a host, from Qt methods, and from a host that stays silent for
 * five seconds. Each feature declares its calls in a file of its own, named after what they are for.
 */
export function callHost(name: string, ...args: unknown[]): Promise<unknown> {
  return inTime(callHostPatiently(name, ...args), hostAnswerLimitMs)
}

/** The same where a person or a download takes its time, or a late answer still counts. Nobody may be kept waiting for it. */
export async function callHostPatiently(name: string, ...args: unknown[]): Promise<unknown> {
  const env = currentEnv()
  if (!env) return undefined
  const host = await hostObject(env)
  if (!host) return undefined
  const answer = await host[name]!(...args)
  return env === WebviewEnv.QT ? undefined : answer
}

/** Calls a method that the Qt host answers by the signal `<name>Changed`. Any host has five seconds for it. */
export function askHost(name: string, ...args: unknown[]): Promise<unknown> {
  return inTurn(name, () => inTime(ask(name, ...args), hostAnswerLimitMs))
}

/** The same for what still counts when it comes late. */
export function askHostPatiently(name: string, ...args: unknown[]): Promise<unknown> {
  return inTurn(name, () => ask(name, ...args))
}

const lastQuestions = new Map<string, Promise<unknown>>()

/** The Qt host's answers don't tell which question they belong to: there those of one name wait for each other. */
function inTurn(name: string, put: () => Promise<unknown>): Promise<unknown> {
  if (currentEnv() !== WebviewEnv.QT) return put()
  const answer = (lastQuestions.get(name) ?? Promise.resolve()).then(put)
  lastQuestions.set(name, answer.catch(() => {}))
  return answer
}

async function ask(name: string, ...args: unknown[]): Promise<unknown> {
  if (currentEnv() !== WebviewEnv.QT) return callHostPatiently(name, ...args)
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
  return env !== null && typeof (await inTime(hostObject(env), hostAnswerLimitMs))?.[name] === 'function'
}
