/*
 * Builds the configs with which `CloudUploader` reaches an external drive, by fetching a token for
 * Baidu and Google or by wrapping one that the caller holds.
 */
import { readBaiduToken, readDriveAccess } from '../../shell/services/netDrives'
import type { BaiduPanConfig } from './BaiduPanUploader'
import type { GoogleDriveConfig } from './GoogleDriveUploader'
import type { OneDriveConfig } from './OneDriveUploader'

/** What uploads into a bound drive need; `id` is the drive's. */

export async function loadBaiduPanUploadConfig(id: number | string): Promise<BaiduPanConfig> {
  const accessToken = await readBaiduToken(id)
  // An empty token ends the attempt here, before there is a config.
  if (!accessToken) throw new Error('无法获取百度云盘访问令牌')
  return { accessToken, appName: 'teachingZumbra' }
}

export async function loadGoogleDriveUploadConfig(id: number | string): Promise<GoogleDriveConfig> {
  const { accessToken } = await readDriveAccess({ id })
  if (!accessToken) throw new Error('无法获取Google Drive访问令牌')
  return { accessToken }
}

/**
 * Checks nothing itself; `loadOneDriveConfig` refuses an empty token before it calls this.
 */
export function buildOneDriveUploadConfig(accessToken: string, driveId?: string, folderId?: string): OneDriveConfig {
  return { accessToken, driveId, folderId }
}
