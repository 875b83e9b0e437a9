import { logFailure } from '@teaching/failure-log'
import { openQtChannel } from '@teaching/qt-channel'
import { useUserStoreWithOut } from '../stores/user'
import { useWebViewStoreWithOut } from '../stores/webView'
import { AndroidWebViewFacade } from './AndroidWebViewFacade'
import { hostGlobal, type RawHost, WebviewEnv, WebviewGlobal } from './rawHost'
import { UosWebViewFacade } from './UosWebViewFacade'
import { WindowsWebViewFacade } from './WindowsWebViewFacade'

/** A host that never answers must not hold back a teacher's work for good. */
export const answerLimitMs = 5000
/** The window may have opened a moment before its host knows the teacher. */
const retryMs = 500

let markReady: () => void
const ready = new Promise<void>((resolve) => { markReady = resolve })

/**
 * Settles once the host has been found and its token is stored, or there is no host. Whoever needs the token or
 * asks the host anything while the page starts waits for this first.
 */
export function whenHostReady(): Promise<void> {
  return ready
}

/** Finds the host, publishes its facade as `_webview` and takes over its token. A later match wins: Windows, Android, Qt. */
export async function initWebViewEnv(): Promise<void> {
  setTimeout(markReady, answerLimitMs)
  try {
    const windowsHost = hostGlobal(WebviewGlobal.Window)
    const androidHost = hostGlobal(WebviewGlobal.Android)
    const { setWebDev, setWebViewInstance } = useWebViewStoreWithOut()
    if (windowsHost) {
      setWebDev(WebviewEnv.Windows)
      setWebViewInstance(windowsHost)
      window._webview = new WindowsWebViewFacade(windowsHost)
    }
    if (androidHost) {
      setWebDev(WebviewEnv.Android)
      setWebViewInstance(androidHost)
      window._webview = new AndroidWebViewFacade(androidHost)
    }
    if (hostGlobal(WebviewGlobal.QT)) {
      const qtHost = await connectQtHost()
      setWebDev(WebviewEnv.UOS)
      setWebViewInstance(qtHost)
      window._webview = new UosWebViewFacade(qtHost)
    }
    const askToken = async (): Promise<unknown> => (windowsHost ?? window._webview)?.getToken(1)
    takeToken(await askToken().catch(() => new Promise((resolve) => { setTimeout(() => resolve(askToken()), retryMs) })))
  } catch (error) {
    logFailure('find the host', error)
  } finally {
    markReady()
  }
}

/** Where nobody is signed in, nothing may go out in the name of the teacher before, whose token the browser still keeps. */
function takeToken(answer: unknown): void {
  if (answer === undefined) return
  const user = useUserStoreWithOut()
  const token = firstText(answer)
  // The teacher space may have handed over its own by now.
  if (token || !user.token) user.setToken(token)
}

/** The host gives its token as a text or as the first element of a list. */
export function firstText(answer: unknown): string {
  const first: unknown = Array.isArray(answer) ? answer[0] : answer
  return typeof first === 'string' ? first : ''
}

export async function connectQtHost(): Promise<RawHost> {
  const objects = await openQtChannel()
  window.channel = { objects }
  return objects.CoreId as RawHost
}

/** The Qt host's object when there is such a host. */
export async function detectQtHost(): Promise<RawHost | undefined> {
  if (!hostGlobal(WebviewGlobal.QT)) return undefined
  const qtHost = await connectQtHost()
  window.qtWebViewInter = qtHost
  return qtHost
}

export function getWebviewEnv(): WebviewEnv {
  return useWebViewStoreWithOut().webview
}

export function getWebViewInstance(): RawHost | undefined {
  return useWebViewStoreWithOut().instance
}
