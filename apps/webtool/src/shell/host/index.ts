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
import type { WebViewFacade } from './WebViewFacade'
import { WindowsWebViewFacade } from './WindowsWebViewFacade'

/** What a host gets that has let the whole limit pass, until it answers again. */
const silentLimitMs = 300
let limitMs = hostAnswerLimitMs

let start!: (host: { connecting: Promise<void> }) => void
const started = new Promise<{ connecting: Promise<void> }>((resolve) => { start = resolve })
const connected = started.then(({ connecting }) => connecting)
let isHeard = false
const heard = connected.then(takeToken).catch((error: unknown) => logFailure('find the host', error)).finally(() => {
  trustHost()
  isHeard = true
})
const inPatience = (waited: Promise<void>) => started.then(() => inTime(waited, hostAnswerLimitMs, doubtHost))
const found = inPatience(connected.catch(() => {}))
const ready = inPatience(heard)

/** Settles once the host can be asked, or there is no host. */
export const whenHostFound = (): Promise<void> => found

/** Settles once the host's token is stored as well. Only who needs the token waits for this. */
export const whenHostReady = (): Promise<void> => ready

/** The same, however long the host takes to answer for the first time. */
export const whenHostHeard = (): Promise<void> => heard

export const isHostHeard = (): boolean => isHeard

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

/** Finds the host, publishes its facade as `_webview` and takes over its token. */
export function initWebViewEnv(): Promise<void> {
  // At once: what follows asks the host for its language.
  start({ connecting: connect() })
  return heard
}

/** A later match wins: Windows, Android, Qt. */
async function connect(): Promise<void> {
  const windowsHost = hostGlobal(WebviewGlobal.Window)
  const androidHost = hostGlobal(WebviewGlobal.Android)
  if (windowsHost) publishHost(WebviewEnv.Windows, new WindowsWebViewFacade(windowsHost))
  if (androidHost) publishHost(WebviewEnv.Android, new AndroidWebViewFacade(androidHost))
  if (hostGlobal(WebviewGlobal.QT)) publishHost(WebviewEnv.UOS, new UosWebViewFacade(await connectQtHost()))
}

function publishHost(kind: WebviewEnv, host: WebViewFacade): void {
  const { setWebDev, setWebViewInstance } = useWebViewStoreWithOut()
  setWebDev(kind)
  setWebViewInstance(host.registerWebview)
  window._webview = host
}

/** Where nobody is signed in, nothing may go out in the name of the teacher before, whose token the browser still keeps. */
async function takeToken(): Promise<void> {
  const answer: unknown = await askTwice(() => (hostGlobal(WebviewGlobal.Window) ?? window._webview)?.getToken(1))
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
