import axios from 'axios'
import { apiBase, httpClient } from '../http'
import type { Reply } from '../http/envelopes'
import { settings } from '../settings'

/** Vouchers for the object storage: temporary credentials under `encryptAes`. */
export interface OssOptions {
  ossOptions: string
  secretIv: string
}

interface PlatformFolder {
  schoolId: number | string
  directory?: string
  timeLevel?: number
}

export function getOSSOptions(params: PlatformFolder): Promise<Reply<OssOptions>> {
  return httpClient.get('/resource/common/getOSSOptions', params)
}

interface UploadCheck {
  totalFileSize: number
  resourceType: number
  /** Allowed suffixes. */
  fileSuffixArry: string[]
}

// Uploads renew their credentials in the background: these two tell the teacher nothing and ask for no sign-in.
const timeout = settings.requestTimeoutMs

export async function fileUploadCheck(check: UploadCheck, oldSystemToken: string): Promise<Reply<OssOptions>> {
  const address = `${apiBase}/oldSystem/cloudClass/teachingTool/workbench/fileUploadCheck`
  return (await axios.post<Reply<OssOptions>>(address, check, { timeout, headers: { Token: oldSystemToken } })).data
}

export async function getPlatformOssOptions(params: PlatformFolder, token: string): Promise<Reply<OssOptions>> {
  const address = `${apiBase}/resource/common/getOSSOptions`
  return (await axios.get<Reply<OssOptions>>(address, { timeout, params, headers: { Authorization: `Bearer ${token}` } })).data
}
