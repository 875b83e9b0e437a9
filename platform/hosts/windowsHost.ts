import { operationsOf } from './calls.ts'
import type { HostPage } from './HostPage.ts'

/** The Windows host's object: methods that answer by promise, or by value where the host is set so. */
export function installWindowsHost(host: HostPage): void {
  const methods = operationsOf(host).map(({ name, call }) => [name, (...args: unknown[]) => {
    if (host.state.answersByValue) return call(args)
    return answerLater(() => call(args), host.state.answerDelayMs)
  }])
  Object.assign(window, { webBrowserObj: Object.fromEntries(methods) })
}

async function answerLater(call: () => unknown, delayMs: number): Promise<unknown> {
  const answer = call()
  await new Promise((resolve) => { setTimeout(resolve, delayMs) })
  return answer
}
