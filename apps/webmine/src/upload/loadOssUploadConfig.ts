import { logFailure } from '@teaching/failure-log'
import { markAsWaitedFor, readVoucher, type StorageOptions, storageOptions, type StorageVoucher, wasWaitedFor } from '@teaching/uploads'
import { isAxiosError } from 'axios'
import { fileUploadCheck, getPlatformOssOptions } from '../shell/services/ossOptions'
import { followHostSession } from '../shell/session/connectSession'
import { sessionReady } from '../shell/session/sessionReady'
import { requireSetting, settings } from '../shell/settings'

/** Where an upload goes: into the teacher's drive, or among the platform's resources. */
export enum OssUploadType {
  CLOUD_SPACE = 'cloud_space',
  PLATFORM = 'platform',
}

/** What an uploader to the object storage needs; without a `commonConfig` objects lie at the top of the bucket. */
export interface OssUploadConfig extends StorageOptions {
  commonConfig?: { dir: string; prefix: string; host: string; expire: string }
}

export interface PlatformFolder {
  schoolId?: number | string
  directory?: string
  timeLevel?: number
}

const allowedSuffixes = [
  '.jpg', '.png', '.jpeg', '.gif', '.bmp', '.mp3', '.mp4', '.xls', '.xlsx', '.doc', '.docx', '.ppt', '.pptx', '.json',
]

/** Minutes after which the credentials of each `timeLevel` are renewed. */
const renewalMinutes: Record<number, number> = { 1: 28, 2: 13, 3: 58 }

const patienceMs = 30_000

/** A line that breaks for a while, or is not there yet, costs nobody a file. */
async function waitForLine<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const startedAt = Date.now()
  for (let waitMs = 250; ; waitMs = Math.min(waitMs * 2, 5000)) {
    try {
      return await ask()
    } catch (error) {
      const mayPass = isAxiosError(error) && (!error.response || error.response.status > 500)
      if (!mayPass) throw error
      if (Date.now() - startedAt > patienceMs) {
        markAsWaitedFor(error)
        throw error
      }
    }
    await new Promise((resolve) => setTimeout(resolve, waitMs))
  }
}

/**
 * Gets a voucher for the teacher's drive, under the old-system token, or for a folder of the platform, under
 * the access token. The credentials renew themselves for as long as the configuration is in use, under the
 * token of the moment: who signs in again gets a new one.
 */
export async function loadOssUploadConfig(readToken: () => string, source: OssUploadType, folder: PlatformFolder = {}): Promise<OssUploadConfig> {
  const { schoolId = '', directory = '', timeLevel = 1 } = folder
  const isPlatform = source === OssUploadType.PLATFORM
  const fetchVoucher = async (): Promise<StorageVoucher> => {
    await sessionReady()
    await followHostSession()
    const { data } = await waitForLine(() => (isPlatform
      ? getPlatformOssOptions({ schoolId, directory, timeLevel }, readToken())
      : fileUploadCheck({ totalFileSize: 0, fileSuffixArry: allowedSuffixes, resourceType: 1 }, readToken())))
    return readVoucher(data, requireSetting('credentialKey'))
  }
  try {
    const voucher = await fetchVoucher()
    const { dir, prefix, host, expiration: expire } = voucher
    return {
      ...storageOptions(voucher),
      endpoint: settings.storageEndpoint,
      refreshSTSToken: async () => storageOptions(await fetchVoucher()),
      refreshSTSTokenInterval: ((isPlatform && renewalMinutes[timeLevel]) || 5) * 60_000,
      commonConfig: { dir, prefix, host, expire },
    }
  } catch (error) {
    logFailure('初始化阿里云OSS上传配置失败', error)
    const failure = new Error('无法初始化阿里云OSS上传配置')
    if (wasWaitedFor(error)) markAsWaitedFor(failure)
    throw failure
  }
}
