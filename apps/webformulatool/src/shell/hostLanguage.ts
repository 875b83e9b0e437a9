import { logFailure } from '@teaching/failure-log'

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
    return await ask()
  } catch (error) {
    logFailure('ask the host for its language', error)
    return 'en'
  }
}
