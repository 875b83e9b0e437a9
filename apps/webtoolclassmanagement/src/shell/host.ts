import { findHostKind, HostKind } from '@teaching/host'
import { openQtHost } from '@teaching/qt-channel'

/** Each host sets a global of its own before the page starts. */
interface HostGlobals {
  webBrowserObj?: {
    getLanguage(): Promise<string> | string
    LoginFailure(reason: string): unknown
    getToken?(type: number): unknown
  }
  qt?: unknown
  qtCore?: unknown
  webview_android?: {
    getLanguage(): string
    getToken(type: number): string
    closeWindow(): void
    loginFailure(reason: string): void
  }
}

const page = globalThis as HostGlobals

/** The Qt host tells no language. */
export async function askLanguage(): Promise<string | undefined> {
  switch (findHostKind()) {
    case HostKind.Windows:
      return page.webBrowserObj!.getLanguage()
    case HostKind.Android:
      return page.webview_android!.getLanguage()
    default:
      return undefined
  }
}

/** The token of the class service; only the Android host hands it out. */
export function takeToken(): string | undefined {
  return page.webview_android?.getToken(1)
}

/** The token that the host has now, where it can be asked; some only write it into the page's storage. */
export async function askToken(): Promise<string | undefined> {
  const { webBrowserObj, qt } = page
  if (!webBrowserObj && !qt) return takeToken()
  const answer = webBrowserObj ? await webBrowserObj.getToken?.(1) : (await openQtHost())?.oldToken
  const token: unknown = Array.isArray(answer) ? answer[0] : answer
  return typeof token === 'string' ? token : undefined
}

export function closeWindow(): void {
  page.webview_android?.closeWindow()
}

/** Tells the host that the teacher's session has ended. */
export function reportExpiredSession(): void {
  if (page.webBrowserObj) page.webBrowserObj.LoginFailure('1')
  else page.webview_android?.loginFailure('1')
}

/** The Qt host expects the page to hold its object. */
export async function openQtCore(): Promise<void> {
  if (page.qt) page.qtCore = await openQtHost()
}
