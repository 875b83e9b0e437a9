import { operationsOf } from './calls.ts'
import type { HostPage } from './HostPage.ts'

/** The Windows host's object: methods that answer by promise, or by value where the host is set so. */
export function installWindowsHost(host: HostPage): void {
  const methods = operationsOf(host).map(({ name, call }) => [name, (...args: unknown[]) => {
    const answer = call(args)
    if (host.state.answersByValue) return answer
    return new Promise((resolve) => { setTimeout(() => resolve(answer), host.state.answerDelayMs) })
  }])
  Object.assign(window, { webBrowserObj: Object.fromEntries(methods) })
}
