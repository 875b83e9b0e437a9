import { hostAnswerLimitMs } from '@teaching/host'
import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { openQtChannel } from '@teaching/qt-channel'
import { useUserStoreWithOut } from '../stores/user'
import { useWebViewStoreWithOut } from '../stores/webView'
import { isEmbedded } from '../surroundings'
import { AndroidWebViewFacade } from './AndroidWebViewFacade'
import { askTwice } from './askTwice'
import { hostGlobal, type RawHost, WebviewEnv, WebviewGlobal } from './rawHost'
import { UosWebViewFacade } from './UosWebViewFacade'
import { WindowsWebViewFacade } from './WindowsWebViewFacade'

/** What a host gets that has let the whole limit pass, until it answers again. */
const silentLimitMs = 300
let limitMs = hostAnswerLimitMs

let markFound: () => void
const found = new Promise<void>((resolve) => { markFound = resolve })
let markReady: () => void
const ready = new Promise<void>((resolve) => { markReady = resolve })
let isHeard = false
let markHeard: () => void
const heard = new Promise<void>((resolve) => { markHeard = resolve })

/** Settles once the host can be asked, or there is no host. */
export function whenHostFound(): Promise<void> {
  return found
}

/** Settles once the host's token is stored as well. Only who needs the token waits for this. */
export function whenHostReady(): Promise<void> {
  return ready
}

/** The same, however long the host takes to answer for the first time. */
export function whenHostHeard(): Promise<void> {
  return heard
}

export function isHostHeard(): boolean {
  return isHeard
}

/** The host's answer, or nothing when it takes too long. */
export async function answerInTime<Answer>(answer: Answer | PromiseLike<Answer>): Promise<Answer | undefined> {
  const given = Promise.resolve(answer)
  given.then(trustHost, () => {})
  return inTime(given, limitMs, doubtHost)
}

function trustHost(): void {
  limitMs = hostAnswerLimitMs
}

function doubtHost(): undefined {
  limitMs = silentLimitMs
}

/** Finds the host, publishes its facade as `_webview` and takes over its token. A later match wins: Windows, Android, Qt. */
export async function initWebViewEnv(): Promise<void> {
  const patience = setTimeout(() => {
    doubtHost()
    markFound()
    markReady()
  }, hostAnswerLimitMs)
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
    markFound()
    takeToken(await askTwice(() => (windowsHost ?? window._webview)?.getToken(1)))
  } catch (error) {
    logFailure('find the host', error)
  } finally {
    clearTimeout(patience)
    trustHost()
    markFound()
    markReady()
    isHeard = true
    markHeard()
  }
}

/** Where nobody is signed in, nothing may go out in the name of the teacher before, whose token the browser still keeps. */
function takeToken(answer: unknown): void {
  if (answer === undefined) return
  const user = useUserStoreWithOut()
  // The teacher space has handed over its own.
  if (!isEmbedded || !user.token) user.setToken(firstText(answer))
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
