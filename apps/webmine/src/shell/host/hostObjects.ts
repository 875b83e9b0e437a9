import { openQtHost, type QtHostObject, type QtSignal } from '@teaching/qt-channel'
import { WebviewEnv } from './webviewStore'

type HostMethod = (...args: unknown[]) => unknown

/** What a host puts into the page. Windows answers by value or by promise, Android by text, Qt by signals. */
export type HostObject = Record<string, HostMethod | undefined>

interface HostGlobals {
  webBrowserObj?: HostObject
  webview_android?: HostObject
  qt?: unknown
  webview_qt?: QtHostObject
}

const globals = window as unknown as HostGlobals

export async function getQtHost(): Promise<QtHostObject | undefined> {
  globals.webview_qt ??= await openQtHost()
  return globals.webview_qt
}

/** Signals have no caller: handlers stay connected as long as the page lives. */
export function connectQtSignals(handlers: Record<string, (value: unknown) => void>): void {
  for (const [name, handler] of Object.entries(handlers)) {
    (globals.webview_qt?.[name] as QtSignal | undefined)?.connect(handler)
  }
}

export async function hostObject(env: WebviewEnv): Promise<HostObject | undefined> {
  if (env === WebviewEnv.Windows) return globals.webBrowserObj
  if (env === WebviewEnv.Android) return globals.webview_android
  return await getQtHost() as HostObject | undefined
}
