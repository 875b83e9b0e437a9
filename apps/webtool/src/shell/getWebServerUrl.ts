import { logFailure } from '@teaching/failure-log'
import type { WebServerType } from '@teaching/host'
import { answerInTime, whenHostFound } from './host'
import { hostGlobal, WebviewGlobal } from './host/rawHost'

/** The base address of a companion server, or "" when nobody can tell in time. Never fails. */
export async function getWebServerUrl(type: WebServerType): Promise<string> {
  await whenHostFound()
  const source = [window._webview, hostGlobal(WebviewGlobal.Window)].find((host) => typeof host?.getWebServerUrl === 'function')
  if (!source) {
    console.warn('getWebServerUrl method not available')
    return ''
  }
  try {
    return (await answerInTime(source.getWebServerUrl(type))) || ''
  } catch (error) {
    logFailure('Failed to get web server url', error)
    return ''
  }
}
