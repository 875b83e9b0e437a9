import type { HostObject } from './shell/bridge/hosts'

interface ImportMetaEnv {
  readonly VITE_GLOB_API_URL?: string
  readonly VITE_PAYLOAD_KEY?: string
  readonly VITE_TRANSPORT_KEY?: string
  readonly VITE_ACCOUNT_HISTORY_KEY?: string
  readonly VITE_STORE_PASSPHRASE?: string
  readonly VITE_DOCUMENT_SERVER?: string
  readonly VITE_CHINESE_SCAN_HINT?: string
  readonly VITE_SHOW_DEBUG_TOOLS?: string
}

declare global {
  interface ImportMeta {
    readonly env: ImportMetaEnv
  }

  interface Window {
    _WEB_AUTH_APP_CONF_?: { VITE_GLOB_API_URL?: string }
    webBrowserObj?: HostObject
    webview_qt?: HostObject
    webview_android?: HostObject
    qt?: unknown
  }
}
