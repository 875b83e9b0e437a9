/*
 * Downloads a stored file under a given name and tells the teacher when the browser's way fails.
 */
import { logFailure } from '@teaching/failure-log'
import { tellHost } from '../../shell/host/tellHost'
import { useI18n } from '../../shell/locale/LocalI18n'
import { showToast } from '../../shell/utils/showToast'
import { saveFile } from '../../ui/saveFile'
import { fileAddress, safeSource } from '../../ui/safeAddress'
import { fetchFile } from './fetchFile'

/** Through the host where there is one that can, else through the browser. */
export async function downloadFile(path: string, name: string): Promise<void> {
  // An address that is refused ends here without a message; so does a download that the host has
  // taken over.
  if (!safeSource(path) || await tellHost('download a file', (host) => host.beginDownload(fileAddress(path)))) return
  try {
    // A bad status makes `fetchFile` throw, so an error page is not saved as the file.
    saveFile(await fetchFile(path), name)
  } catch (error) {
    showToast(useI18n().t('axios.operationFailed'), 'error')
    logFailure('download a file', error)
  }
}
