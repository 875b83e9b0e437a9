import { logFailure } from '@teaching/failure-log'
import { currentEnv } from '../../shell/host/callHost'
import { WebviewEnv } from '../../shell/host/webviewStore'
import { useI18n } from '../../shell/locale/LocaleManager'
import { downloadBlob } from '../../shell/utils/downloadBlob'
import { useToast } from '../../ui/useToast'
import { suffixOf } from './extensions'
import { fetchStoredFile } from './fetchStoredFile'

/** Saves a stored file on the teacher's machine. The Android host has no place for it. */
export async function downloadFile(address: string, fileName: string): Promise<void> {
  if (currentEnv() === WebviewEnv.Android) return
  try {
    downloadBlob(await fetchStoredFile(address), fileName)
  } catch (error) {
    logFailure('下载失败', error)
    throw error
  }
}

/** Saves a file of a list under the name that the teacher sees there. */
export async function downloadResource({ filePath, resourceName }: { filePath?: string | null; resourceName: string }): Promise<void> {
  if (!filePath) return useToast().error('下载地址为空，无法下载~')
  await downloadFile(filePath, resourceName + suffixOf(filePath)).catch(() => useToast().error(useI18n().t('cloudSpace.centerContent.downloadFailed')))
}
