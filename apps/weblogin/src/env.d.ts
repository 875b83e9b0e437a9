import type { HostObject } from './shell/bridge/hosts'

declare global {
  interface Window {
    _WEB_AUTH_APP_CONF_?: { VITE_GLOB_API_URL?: string }
    webBrowserObj?: HostObject
    webview_qt?: HostObject
    webview_android?: HostObject
    qt?: unknown
  }
}
