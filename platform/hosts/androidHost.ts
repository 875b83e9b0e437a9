import { operationsOf } from './calls.ts'
import type { HostPage } from './HostPage.ts'

/** The Android host's object: every method answers at once, with text or nothing. */
export function installAndroidHost(host: HostPage): void {
  const methods = operationsOf(host).map(({ name, call }) => [name, (...args: unknown[]) => asText(call(args))])
  Object.assign(window, { webview_android: Object.fromEntries(methods) })
}

function asText(answer: unknown): string | undefined {
  if (answer === undefined || answer === null || answer instanceof Promise) return undefined
  return typeof answer === 'object' ? JSON.stringify(answer) : String(answer)
}
