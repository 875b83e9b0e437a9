import type { HandlerFunctions } from './shell/callbacks/ProvideAndroidMethods'
import type { WebViewFacade } from './shell/host/WebViewFacade'
import type { RawHost } from './shell/host/rawHost'

interface ImportMetaEnv {
  readonly VITE_LESSON_SERVICE?: string
  readonly VITE_EXERCISE_SERVICE?: string
  readonly VITE_CREDENTIAL_KEY?: string
  readonly VITE_STORAGE_ENDPOINT?: string
  readonly VITE_FORMULA_PAGE?: string
  readonly VITE_FILE_VIEWER_PAGE?: string
  readonly VITE_MIND_MAP_PAGE?: string
  readonly VITE_EDITOR_SERVICES?: string
  readonly VITE_QUESTION_PICTURES?: string
  readonly VITE_DEEP_LINK_SCRIPT?: string
  readonly VITE_BOARD_SCRIPT?: string
  readonly VITE_DEEP_LINK_DIGEST?: string
  readonly VITE_SIMULATION_SITE?: string
  readonly VITE_MODEL_FILES?: string
  readonly VITE_VIDEO_SERIES?: string
  readonly VITE_VIDEO_ACCESS_TOKEN?: string
  readonly VITE_EDITOR_MODEL?: string
  readonly VITE_CHAT_SERVICE?: string
  readonly VITE_CHAT_APP_ID?: string
  readonly VITE_CHAT_API_KEY?: string
  readonly VITE_CHAT_API_SECRET?: string
}

/** What the teacher space hands to the app when it embeds it. */
export interface ChildAppData {
  userToken?: string
  oldSystemUserToken?: string
  baseUrl?: string
}

declare global {
  interface ImportMeta {
    readonly env: ImportMetaEnv
  }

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
