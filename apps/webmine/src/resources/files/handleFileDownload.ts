import { logFailure } from '@teaching/failure-log'
import { currentEnv } from '../../shell/host/callHost'
import { useI18n } from '../../shell/locale/LocaleManager'
import { parseDateTime } from '../../shell/utils/parseDateTime'
import { useToast } from '../../ui/useToast'
import { checkFileIsDownloaded, DriveKind, getFileDownloadUrl, openFile } from './hostFiles'
import { downloadFile } from './downloadFile'
import { getExtensionFromPath, suffixOf } from './extensions'

/** A file of the teacher's own drive, as the host knows it. */
export interface HostFile {
  /** Without one there is nothing to open. */
  fsId?: string
  serverFilename: string
  /** The address of the stored file. */
  path?: string | null
  /** "YYYY-MM-DD HH:mm:ss", local time: a changed file is another one to the host. */
  localMtime?: string
}

const shownByBrowsers = 'bmp gif jpeg jpg mp3 mp4 ogg pdf png txt wav webm webp'.split(' ')

/** What a browser can't show it would save under the name of the stored file, which the teacher has never seen. */
async function openInBrowser(address: string, name: string): Promise<void> {
  if (shownByBrowsers.includes(getExtensionFromPath(address))) {
    window.open(address, '_blank', 'noopener')
    return
  }
  const suffix = suffixOf(address)
  await downloadFile(address, name.endsWith(suffix) ? name : name + suffix)
    .catch(() => useToast().error(useI18n().t('cloudSpace.centerContent.downloadFailed')))
}

/**
 * Opens a file in the host, which downloads it first unless it has this very version. A plain browser shows
 * what it can and saves the rest. Answers false when nobody has taken the file.
 */
export async function handleFileDownload({ fsId, serverFilename, path, localMtime }: HostFile): Promise<boolean> {
  if (!fsId) return false
  const address = path ?? ''
  if (!currentEnv()) {
    if (address) await openInBrowser(address, serverFilename)
    else useToast().error('下载地址为空，无法下载~')
    return address !== ''
  }
  const time = parseDateTime(localMtime)
  const hostId = time === null ? fsId : `${fsId}-${time}`
  return openInHost(hostId, serverFilename, address, async () => {
    if (address) await getFileDownloadUrl(DriveKind.Velmo, address, serverFilename, hostId)
    else useToast().error('下载地址为空，无法下载~')
    return Boolean(address)
  })
}

/** The host opens what it has, and downloads the rest. Answers false when it got nothing. */
export async function openInHost(fileId: string, name: string, path: string, download: () => Promise<boolean>): Promise<boolean> {
  try {
    const answer = await checkFileIsDownloaded(fileId, name, path)
    if (!answer || !(JSON.parse(answer) as { isExist?: boolean }).isExist) return await download()
    await openFile(fileId, name, path)
    return true
  } catch (error) {
    logFailure('文件下载失败', error)
    return false
  }
}
