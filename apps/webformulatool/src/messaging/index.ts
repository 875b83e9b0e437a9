/*
 * Picks the carrier of a `WebService` by protocol: native host, framing page or the page's own
 * document. Importing it also sets `window.bundle`, through which other scripts can build
 * services.
 */
import type { Protocol } from '../engine/index.ts'
import { DocumentMessager } from './DocumentMessager.ts'
import { iframeMessager } from './iframeMessager.ts'
import { WebService } from './WebService.ts'
import { webviewMessager } from './webviewMessager.ts'

/** A service to the native host, or to the page that frames this one. */
export function TovinWebService(kind: 'webview' | 'iframe' = window.parent === window ? 'webview' : 'iframe'): WebService {
  return new WebService({ messager: kind === 'iframe' ? iframeMessager : webviewMessager })
}

declare global {
  interface Window {
    bundle: { WebService: typeof TovinWebService; CustomWebService: typeof WebService }
  }
}

// `TovinWebService` returns an object, so a script gets the same kind of service with or without
// `new`.
window.bundle = { WebService: TovinWebService, CustomWebService: WebService }

export function createWebService(protocol: Protocol): WebService {
  if (protocol === 'documentEvent') return new WebService({ messager: new DocumentMessager() })
  return TovinWebService(protocol)
}
