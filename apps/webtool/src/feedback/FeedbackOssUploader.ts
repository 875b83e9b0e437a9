import { PlatformUploader, readVoucher } from '@teaching/uploads'
import { settings } from '../shell/settings'
import { type FolderParams, getCommonOssOptions } from '../shell/storage/getCommonOssOptions'
import { useUserStoreWithOut } from '../shell/stores/user'

/** The platform's uploader, for a report's attachments. */
export class FeedbackOssUploader extends PlatformUploader {
  constructor(fetchVoucher = getCommonOssOptions, params: FolderParams = { schoolId: 0, clazzId: 0, directory: 'default', timeLevel: 1 }) {
    super({
      fetchVoucher: async () => readVoucher(await fetchVoucher(params), settings.credentialKey),
      endpoint: settings.storageEndpoint,
      timeLevel: params.timeLevel,
      // Asking without a session would tell the reader that it has ended, before anything was attached.
      waitsForFile: !useUserStoreWithOut().getToken,
    })
  }
}
