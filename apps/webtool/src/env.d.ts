import type { HandlerFunctions } from './shell/callbacks/ProvideAndroidMethods'
import type { WebViewFacade } from './shell/host/WebViewFacade'
import type { RawHost } from './shell/host/rawHost'

/** What the teacher space hands to the app when it embeds it. */
export interface ChildAppData {
  userToken?: string
  oldSystemUserToken?: string
  baseUrl?: string
}

declare global {
  interface Document {
    /** What the container has of an embedded app, also while it isn't shown. */
    microAppElement?: Element
  }

  interface Window {
    /** The facade of the host that shows the page; absent in a plain browser. */
    _webview?: WebViewFacade
    webBrowserObj?: RawHost
    webview_android?: RawHost
    provide_android?: HandlerFunctions
    qt?: unknown
    qtWebViewInter?: RawHost
    channel?: unknown

    /** Set by the micro-frontend container of the teacher space. */
    __MICRO_APP_ENVIRONMENT__?: boolean
    __MICRO_APP_NAME__?: string
    microApp?: {
      getData(): ChildAppData | undefined
      dispatch(news: Record<string, unknown>): void
      addDataListener(listener: (data: ChildAppData) => void): void
      removeDataListener(listener: (data: ChildAppData) => void): void
    }
    rawWindow?: Window
    /** The teacher space sends an embedded app's messages to the frames on its page. */
    tellFrame?: (framed: Window, message: unknown) => void
  }
}
