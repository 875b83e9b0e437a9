import { answerInTime, whenHostFound } from '.'
import { askTwice } from './askTwice'
import type { WebViewFacade } from './WebViewFacade'

/**
 * The host's answer to a question that a screen asks while it opens. Nothing when there is no host, when the host
 * lacks the operation, or when it never answers: the teacher must get on all the same.
 */
export async function askHost<Answer>(ask: (host: WebViewFacade) => Promise<Answer>): Promise<Answer | undefined> {
  await whenHostFound()
  const host = window._webview
  if (!host) return undefined
  try {
    return await answerInTime(askTwice(() => ask(host)))
  } catch {
    return undefined
  }
}
