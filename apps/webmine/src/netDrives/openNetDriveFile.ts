import { DriveKind, getFileDownloadUrl } from '../resources/files/hostFiles'
import { openInHost } from '../resources/files/handleFileDownload'
import { currentEnv } from '../shell/host/callHost'
import { tellUntoldFailure } from '../shell/http/tellUntoldFailure'
import { useI18n } from '../shell/locale/LocaleManager'
import { getFileInfo, getGainDownloadPath, getOneDownloadPath, readBaiduToken, readDriveAccess } from '../shell/services/netDrives'
import { useToast } from '../ui/useToast'
import type { NetDriveFile, NetDriveRef } from './netDrive'

type Find = (fsId: string, id: string) => Promise<string | undefined>

/** Where the host gets a file from, its token included; nothing when the service can't say. */
const addresses: Record<string, Find> = {
  async [DriveKind.Baidu](fsId, id) {
    const token = await readBaiduToken(id)
    const { data = [] } = await getFileInfo({ fsIds: fsId, id })
    return token && data?.length === 1 ? `${data[0]!.dlink}&access_token=${token}` : undefined
  },
  async [DriveKind.Google](fsId, id) {
    const { accessToken } = await readDriveAccess({ id })
    const { data } = await getGainDownloadPath({ fsId, id })
    return accessToken && data ? `${data}&access_token=${accessToken}` : undefined
  },
  [DriveKind.OneDrive]: async (fsId, id) => (await getOneDownloadPath({ fsId, id })).data,
}

/** Opens a file of an external drive in the host. Its address carries a token, which has no place in a browser's history. */
export async function openNetDriveFile({ bizType, id }: NetDriveRef, { fsId, serverFilename }: NetDriveFile): Promise<void> {
  const { t } = useI18n()
  if (!currentEnv()) return useToast().warning(t('common.tip.notOnThisDevice'))
  await openInHost(fsId, serverFilename, '', async () => {
    const address = await addresses[bizType]?.(fsId, id).catch((error: unknown) => {
      tellUntoldFailure(error)
      throw error
    })
    if (address) await getFileDownloadUrl(bizType as DriveKind, address, serverFilename, fsId)
    else useToast().error(t('cloudSpace.centerContent.downloadFailed'))
    return Boolean(address)
  })
}
