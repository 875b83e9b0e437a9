import { logFailure } from '@teaching/failure-log'
import { holdTab } from '@teaching/host/holdTab'
import { eventBus } from '../../shell/eventBus'
import { useI18n } from '../../shell/locale/LocaleManager'
import { readDriveAccess } from '../../shell/services/netDrives'
import { teacherPresence } from '../../shell/session/teacherPresence'
import { useToast } from '../../ui/useToast'
import { CloudUploader } from '../CloudUploader'
import { type DriveUploadOptions, openProgressDialog } from './transfer'
import { buildOneDriveUploadConfig, loadBaiduPanUploadConfig, loadGoogleDriveUploadConfig } from './uploadConfigs'

declare module '../../shell/eventBus' {
  interface AppEvents {
    /** The file is in its drive: all was sent, and the provider has made a file of it. */
    'netDrive.uploaded': undefined
    /** Stops what is on its way into a drive; an empty task stands for all. */
    'netDrive.cancelUpload': { bizType: string; netDriveId: string; taskId: string }
  }
}

/** By the kind of drive. */
const openers: Record<string, (driveId: string) => CloudUploader> = {
  2: (id) => new CloudUploader({ provider: 'baidupan', config: () => loadBaiduPanUploadConfig(id) }),
  3: (id) => new CloudUploader({ provider: 'googledrive', config: () => loadGoogleDriveUploadConfig(id) }),
  4: (id) => new CloudUploader({ provider: 'onedrive', config: () => loadOneDriveConfig(id) }),
}

async function loadOneDriveConfig(id: string) {
  const { accessToken } = await readDriveAccess({ id })
  if (!accessToken) throw new Error(useI18n().t('cloudSpace.centerContent.unableObtainToken'))
  return buildOneDriveUploadConfig(accessToken)
}

/** What screens show is the upload that began last. Earlier ones may still run, and tell their end by a line alone. */
let latest: symbol

/**
 * Puts a file into a folder of an external drive, by its path at Baidu and elsewhere by its id, and tells the
 * teacher how that ends. Answers whether the file is there.
 */
export async function handleFileUpload(file: File, bizType: string, driveId: string, target: string): Promise<boolean> {
  const { t } = useI18n()
  const toast = useToast()
  const teacher = teacherPresence()
  const own = Symbol('upload')
  latest = own
  const isShown = () => latest === own
  toast.info(t('cloudSpace.centerContent.uploading'))
  try {
    if (!driveId) throw new Error(t('cloudSpace.centerContent.pleaseSelectDrive'))
    const open = openers[bizType]
    if (open) {
      await runUpload(open(driveId), file, { folder: target, isShown }, { bizType, driveId }, teacher)
      toast.success(t('cloudSpace.centerContent.uploadSuccess'))
      if (isShown()) eventBus.emit('netDrive.uploaded', undefined)
      return true
    }
    toast.warning('只支持百度云盘、谷歌云盘、One Drive上传~')
  } catch (error) {
    // The next one has no part in it.
    if (teacher.aborted) return false
    if (error instanceof Error && error.message.includes('取消')) {
      toast.success('上传已取消')
    } else {
      logFailure('upload into an external drive', error)
      toast.error(t('cloudSpace.centerContent.uploadFailed'))
    }
  }
  if (isShown()) eventBus.emit('netDrive.openProgressDialog', false)
  return false
}

async function runUpload(uploader: CloudUploader, file: File, options: Pick<DriveUploadOptions, 'folder' | 'isShown'>, drive: { bizType: string; driveId: string }, teacher: AbortSignal): Promise<void> {
  const ownTask = `${uploader.provider}-upload-task-${Date.now()}`
  const cancel = ({ bizType, netDriveId, taskId }: { bizType: string; netDriveId: string; taskId: string }) => {
    if (bizType === drive.bizType && netDriveId === drive.driveId) uploader.cancelSpecificTask(taskId || ownTask)
  }
  const stop = () => uploader.cancelSpecificTask(ownTask)
  eventBus.on('netDrive.cancelUpload', cancel)
  teacher.addEventListener('abort', stop)
  const releaseTab = holdTab()
  // Digests of a long video take their time, too.
  openProgressDialog(options)
  try {
    // Google's pieces can be sent again, which a whole file at once can't.
    if (uploader.provider === 'googledrive') await uploader.advancedResumableUpload(file, options, ownTask)
    else await uploader.multipartUpload(file, options, ownTask)
  } finally {
    eventBus.off('netDrive.cancelUpload', cancel)
    teacher.removeEventListener('abort', stop)
    releaseTab()
  }
}
