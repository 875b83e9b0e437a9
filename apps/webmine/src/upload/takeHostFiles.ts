import { logFailure } from '@teaching/failure-log'
import { driveKindOf } from '../resources/files/hostFiles'
import { eventBus } from '../shell/eventBus'
import type { SentFile } from '../shell/host/receiveFile'
import { useI18n } from '../shell/locale/LocaleManager'
import { getUrlParams } from '../shell/session/addressTokens'
import { useToast } from '../ui/useToast'

/** Puts every file that the host sends into the drive that the teacher has chosen for it. */
export function takeHostFiles(): void {
  eventBus.on('host.sentFile', async (sent) => {
    try {
      await put(sent)
    } catch (error) {
      logFailure('put a file of the host into a drive', error)
      if (!sent.teacher.aborted) useToast().error(useI18n().t('cloudDrive.upload.status.failed'))
    }
  })
}

async function put({ file, parentId, netDriveId, teacher, page }: SentFile): Promise<void> {
  if (netDriveId || page.includes('saveNetDrive')) {
    const { handleFileUpload } = await import('./netDrives/handleFileUpload')
    if (!teacher.aborted) await handleFileUpload(file, driveKindOf(getUrlParams(page).bizType), netDriveId, parentId)
  } else {
    const { useImportResource } = await import('./useImportResource')
    if (!teacher.aborted) useImportResource({ parentId }).importOther(file, file.name)
  }
}
