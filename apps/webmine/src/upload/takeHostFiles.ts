import { logFailure } from '@teaching/failure-log'
import { driveKindOf } from '../resources/files/hostFiles'
import { eventBus } from '../shell/eventBus'
import type { SentFile } from '../shell/host/receiveFile'
import { useI18n } from '../shell/locale/LocaleManager'
import { getUrlParams } from '../shell/session/addressTokens'
import { useToast } from '../ui/useToast'

const tellFailure = () => useToast().error(useI18n().t('cloudDrive.upload.status.failed'))

/** Puts every file that the host sends into the drive that the teacher has chosen for it. */
export function takeHostFiles(): void {
  eventBus.on('host.sentFile', async (sent) => {
    try {
      await put(sent)
    } catch (error) {
      logFailure('put a file of the host into a drive', error)
      if (!sent.teacher.aborted) tellFailure()
    }
  })
}

/** By the time the file is there, the teacher may have gone on to another drive, and would save it once more. */
async function put({ file, parentId, netDriveId, teacher, page }: SentFile): Promise<void> {
  if (page.includes('saveNetDrive')) {
    const { handleFileUpload } = await import('./netDrives/handleFileUpload')
    if (!teacher.aborted) await handleFileUpload(file, driveKindOf(getUrlParams(page).bizType), netDriveId, parentId)
    return
  }
  const { useImportResource } = await import('./useImportResource')
  if (teacher.aborted) return
  useImportResource({
    parentId,
    onSuccess: () => useToast().success(useI18n().t('cloudDrive.message.success.saveSuccess')),
    // The page that has asked offers another try, and who couldn't register the file has told why.
    onError: (_error, { result }) => { if (location.hash !== page && !result) tellFailure() },
  }).importOther(file, file.name)
}
