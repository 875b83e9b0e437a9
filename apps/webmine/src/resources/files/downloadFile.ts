import { logFailure } from '@teaching/failure-log'
import axios from 'axios'
import { currentEnv } from '../../shell/host/callHost'
import { WebviewEnv } from '../../shell/host/webviewStore'
import { downloadBlob } from '../../shell/utils/downloadBlob'

/** Saves a stored file on the teacher's machine. The Android host has no place for it. */
export async function downloadFile(address: string, fileName: string): Promise<void> {
  if (currentEnv() === WebviewEnv.Android) return
  try {
    // The storage is another service: nothing of the session goes there.
    const { data } = await axios.get<Blob>(address, { responseType: 'blob' })
    downloadBlob(data, fileName)
  } catch (error) {
    logFailure('下载失败', error)
    throw error
  }
}
