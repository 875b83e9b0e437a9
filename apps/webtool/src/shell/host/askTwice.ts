import { MissingOperation } from './WebViewFacade'

const retryMs = 500

/** The window may have opened a moment before its host is ready: a first refusal isn't its last word. */
export async function askTwice<Answer>(ask: () => Answer | PromiseLike<Answer>): Promise<Answer> {
  try {
    return await ask()
  } catch (error) {
    if (error instanceof MissingOperation) throw error
    await new Promise((resolve) => { setTimeout(resolve, retryMs) })
    return ask()
  }
}
