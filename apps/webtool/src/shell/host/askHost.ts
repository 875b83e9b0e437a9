import { whenHostReady } from '.'
import type { WebViewFacade } from './WebViewFacade'

const answerLimitMs = 5000

/**
 * The host's answer to a question that a screen asks while it opens. Nothing when there is no host, when the host
 * lacks the operation, or when it never answers: the teacher must get on all the same.
 */
export async function askHost<Answer>(ask: (host: WebViewFacade) => Promise<Answer>): Promise<Answer | undefined> {
  await whenHostReady()
  if (!window._webview) return undefined
  const limit = new Promise<undefined>((resolve) => { setTimeout(resolve, answerLimitMs) })
  try {
    return await Promise.race([ask(window._webview), limit])
  } catch {
    return undefined
  }
}
