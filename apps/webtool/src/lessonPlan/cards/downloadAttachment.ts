import { logFailure } from '@teaching/failure-log'
import { safeSource } from '../document/safeAddress'
import { downloadInPage } from './fetchFile'

/** Through the host where there is one that can, else through the browser. */
export async function downloadAttachment(path: string, name: string): Promise<void> {
  if (!safeSource(path)) return
  try {
    if (window._webview) {
      window._webview.beginDownload(path)
      return
    }
  } catch {
    // This host can't download; the browser can.
  }
  await downloadInPage(path, name).catch((error: unknown) => logFailure('download an attachment', error))
}
