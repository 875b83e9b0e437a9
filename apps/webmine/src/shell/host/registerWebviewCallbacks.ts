/*
 * Puts the callbacks of the current host on `window`, each under the host's prefix, and turns
 * their outcome into a result for the host. `currentEnv` picks the handler table when registration
 * runs, so the host must be known by then; in a plain browser nothing is published.
 */
import { HostCallResult } from '@teaching/host'
import { logFailure } from '@teaching/failure-log'
import { AndroidWebviewHandler } from './AndroidWebviewHandler'
import { currentEnv } from './callHost'
import { QtWebviewHandler } from './QtWebviewHandler'
import { WebviewEnv } from './webviewStore'
import { WindowsWebviewHandler } from './WindowsWebviewHandler'

/** What the host may call, by the names that it knows. */
export type WebviewHandler = Record<string, (...args: any[]) => unknown> // oxlint-disable-line typescript/no-explicit-any -- each callback reads its own arguments

const hosts: Record<WebviewEnv, { prefix: string; handler: WebviewHandler }> = {
  [WebviewEnv.Windows]: { prefix: 'webBrowserObj', handler: WindowsWebviewHandler },
  [WebviewEnv.QT]: { prefix: 'webview_qt', handler: QtWebviewHandler },
  [WebviewEnv.Android]: { prefix: 'webview_android', handler: AndroidWebviewHandler },
}

/** Publishes the callbacks as page functions: `webBrowserObj_update_language`. */
export function registerWebviewCallbacks(): void {
  const env = currentEnv()
  if (!env) return
  const { prefix, handler } = hosts[env]
  for (const [name, callback] of Object.entries(handler)) {
    // The callback is called without its table as `this`, so a handler must not rely on `this`.
    Object.assign(window, { [`${prefix}_${name}`]: (...args: unknown[]) => answerHost(name, () => callback(...args)) })
  }
}

function answerHost(name: string, callback: () => unknown): unknown {
  try {
    // Only null and undefined become SUCCESS; a callback's own `false`, 0 or empty text reaches
    // the host unchanged.
    return callback() ?? HostCallResult.SUCCESS
  } catch (error) {
    logFailure(`${name}, called by the host`, error)
    return HostCallResult.FAILED
  }
}
