import { logFailure } from '@teaching/failure-log'
import { checkFileIsDownloaded, DriveKind, getFileDownloadUrl, openFile } from '../shell/host/bridge'
import { currentEnv } from '../shell/host/callHost'
import { parseDateTime } from '../shell/utils/parseDateTime'
import { useToast } from '../ui/useToast'

interface DriveFile {
  id: number | string
  resourceName: string
  filePath?: string | null
  updateTime?: string
}

/**
 * Opens a file of the teacher's own drive in the host, which downloads it first unless it has this very
 * version. A plain browser shows what it can and saves the rest.
 */
export async function openDriveFile({ id, resourceName, filePath, updateTime }: DriveFile): Promise<void> {
  const path = filePath ?? ''
  if (!currentEnv()) {
    if (path) window.open(path, '_blank', 'noopener')
    else useToast().error('下载地址为空，无法下载~')
    return
  }
  const time = parseDateTime(updateTime)
  const hostId = `velmo-${id}${time === null ? '' : `-${time}`}`
  try {
    const answer = await checkFileIsDownloaded(hostId, resourceName, path)
    if (answer && (JSON.parse(answer) as { isExist?: boolean }).isExist) await openFile(hostId, resourceName, path)
    else if (path) await getFileDownloadUrl(DriveKind.Velmo, path, resourceName, hostId)
    else useToast().error('下载地址为空，无法下载~')
  } catch (error) {
    logFailure('文件下载失败', error)
  }
}
