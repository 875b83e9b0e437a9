import { buildOneDriveUploadConfig, loadBaiduPanUploadConfig, loadGoogleDriveUploadConfig } from './netDrives/uploadConfigs'
import { useUploadQueueStore } from './uploadQueueStore'

/** Makes the page's queue for a bound drive. It takes the place of the last one, whose uploads leave the lists. No page needs it at present. */
export function useCloudUpload() {
  const { createUploadQueue } = useUploadQueueStore()
  return {
    initBaiduDriveUpload: async (driveId: number | string) =>
      createUploadQueue({ provider: 'baidupan', config: await loadBaiduPanUploadConfig(driveId) }),
    initGoogleDriveUpload: async (driveId: number | string) =>
      createUploadQueue({ provider: 'googledrive', config: await loadGoogleDriveUploadConfig(driveId) }),
    initOneDriveUpload: (accessToken: string, driveId?: string, folderId?: string) =>
      createUploadQueue({ provider: 'onedrive', config: buildOneDriveUploadConfig(accessToken, driveId, folderId) }),
  }
}
