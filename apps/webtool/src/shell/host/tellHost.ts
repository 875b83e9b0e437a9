import { logFailure } from '@teaching/failure-log'
import { answerInTime, whenHostFound } from '.'
import { useI18n } from '../locale/LocalI18n'
import { showToast } from '../utils/showToast'
import { MissingOperation, type WebViewFacade } from './WebViewFacade'

/**
 * Tells the host something, and answers whether it went. A refusal stands in the log under the given action; that a
 * kind of host lacks the operation, or that there is no host, is no failure.
 */
export async function tellHost(action: string, tell: (host: WebViewFacade) => unknown): Promise<boolean> {
  await whenHostFound()
  if (!window._webview) return false
  try {
    await answerInTime(tell(window._webview))
    return true
  } catch (error) {
    if (!(error instanceof MissingOperation)) logFailure(action, error)
    return false
  }
}

/**
 * Puts something onto the whiteboard, as soon as it is there: a picture may still be drawn. The teacher learns when
 * that fails or the host doesn't take it.
 */
export async function insertIntoBoard<Content>(
  action: string,
  content: Content | Promise<Content>,
  insert: (host: WebViewFacade, content: Content) => unknown,
): Promise<boolean> {
  try {
    const whole = await content
    if (await tellHost(action, (host) => insert(host, whole))) return true
  } catch (error) {
    logFailure(action, error)
  }
  showToast(useI18n().t('axios.operationFailed'), 'error')
  return false
}
