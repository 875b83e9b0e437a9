import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'

/** The keyboard waits for the language, but a silent host must not leave the page without one. */
const patienceMs = 2000

/** Asks the host for its language. The Windows host answers later, the others at once; English where nobody tells. */
export function askHostLanguage(use: (code: string) => void): void {
  const { webBrowserObj, webview_android } = window
  if (webBrowserObj?.GetCefLanguage) {
    void askWindowsHost(() => webBrowserObj.GetCefLanguage!()).then(use)
    return
  }
  use(webview_android?.getLanguage?.() || 'en')
}

async function askWindowsHost(ask: () => Promise<string>): Promise<string> {
  try {
    return await inTime(ask(), patienceMs, () => navigator.language)
  } catch (error) {
    logFailure('ask the host for its language', error)
    return 'en'
  }
}
