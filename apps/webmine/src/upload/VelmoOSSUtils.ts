/*
 * Builds an uploader whose vouchers come from a replaceable function: each fetch asks with the
 * same `params`, then hands the reply's data and the credential key to `readVoucher`.
 */
import { PlatformUploader, readVoucher, type UploadOptions } from '@teaching/uploads'
import type { Reply } from '../shell/http/envelopes'
import { getOSSOptions, type OssOptions } from '../shell/services/ossOptions'
import { requireSetting, settings } from '../shell/settings'

export interface VoucherParams {
  schoolId: number | string
  directory?: string
  timeLevel?: number
}

type FetchVoucher = (params: VoucherParams) => Promise<Reply<OssOptions>>

/** The platform's uploader, under the teacher's access token. */
export class VelmoOSSUtils extends PlatformUploader {
  constructor(
    fetchVoucher: FetchVoucher = getOSSOptions,
    params: VoucherParams = { schoolId: 0, directory: 'default', timeLevel: 1 },
    parts?: UploadOptions,
  ) {
    super({
      // The key is looked up anew for each voucher, after its reply has come.
      fetchVoucher: async () => readVoucher((await fetchVoucher(params)).data, requireSetting('credentialKey')),
      endpoint: settings.storageEndpoint,
      timeLevel: params.timeLevel,
    }, parts)
  }
}
