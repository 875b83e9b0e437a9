import { logFailure } from '@teaching/failure-log'
import { answerInTime, whenHostFound } from './host'
import { hostGlobal, WebviewGlobal } from './host/rawHost'

/** The companion web servers whose addresses the host knows. */
export enum WebServerType {
  TEACHING_ZUMBRA = '1',
  /** Serves this app. */
  PREPARED_INSTRUCTION = '2',
  RESOURCE_REPLACEMENT = '3',
  MATH_FORMULA = '5',
}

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
