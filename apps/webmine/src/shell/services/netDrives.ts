import { httpClient } from '../http'
import { decryptAes } from '../http/ciphers'
import type { Reply } from '../http/envelopes'
import { toFormData } from '../http/toFormData'

/** External drives. `bizType` is "2" for Baidu Netdisk, "3" for Google Drive, "4" for OneDrive; its authorisation asks with 5. */

export const netDiskApi = {
  getAuthorizationCode: '/resource/network/disk/getAuthorizationCode',
  getGoogleAuthorizationCode: 'uni-login/login/getAuthorizationCode',
  getNetworkDiskList: '/resource/network/disk/getNetworkDiskList',
  callBack: '/resource/network/disk/callBack',
  getBaiduFileList: '/resource/network/disk/getFileList',
  getGoogleDriveFileList: 'uni-login/login/getFileList',
  dickLogout: '/resource/network/disk/delNetworkDisk',
  getFileInfo: '/resource/network/disk/getGainDownloadList',
  getGainDownloadPath: 'uni-login/login/getGainDownloadPath',
  uploadToBaidu: '/resource/network/disk/uploadToBaidu',
  getNetDriveAccessToken: '/resource/network/disk/getNetworkDiskVoucher',
  getGoogleNetDriveAccessToken: 'uni-login/login/getNetworkDiskVoucher',
  getMyCloudDiskFileList: '/resource/resource/getUserResourceList',
  getMicrosoftFileList: 'uni-login/login/getOneFileList',
  getOneDownloadPath: 'uni-login/login/getOneDownloadPath',
}

/** How a drive's authorisation page shows. */
export enum AuthDisplayType {
  PAGE = 'page',
  POPUP = 'popup',
  DIALOG = 'dialog',
  MOBILE = 'mobile',
  TV = 'tv',
  PAD = 'pad',
}

type Id = number | string

/** A text under `encryptAes` with its vector, as either service names them. */
interface Voucher {
  ossOptions: string
  secretIv: string
}

interface GoogleVoucher {
  content: string
  offset: string
}

interface DriveFile {
  fsId: Id
  /** The drive's record. */
  id: Id
}

/** Leads to Baidu's authorisation page. */
export function getAuthorizationCode({ bizType, display }: { bizType: Id; display: AuthDisplayType }): Promise<Reply<Voucher>> {
  return httpClient.get(netDiskApi.getAuthorizationCode, { bizType, display })
}

/** Leads to Google's or Microsoft's. */
export function getGoogleAuthorizationCode({ bizType }: { bizType: Id }): Promise<Reply<GoogleVoucher>> {
  return httpClient.get(netDiskApi.getGoogleAuthorizationCode, { bizType })
}

export function getNetworkDiskList<Drive>(params: { bizType: Id }): Promise<Reply<Drive[]>> {
  return httpClient.get(netDiskApi.getNetworkDiskList, params)
}

export function getBaiduFileList<Files>(params: object): Promise<Reply<Files>> {
  return httpClient.get(netDiskApi.getBaiduFileList, params)
}

export function getGoogleDriveFileList<Files>(params: object): Promise<Reply<Files>> {
  return httpClient.get(netDiskApi.getGoogleDriveFileList, params)
}

export function getMicrosoftFileList<Files>(params: object): Promise<Reply<Files>> {
  return httpClient.get(netDiskApi.getMicrosoftFileList, params)
}

/** Unbinds a drive's account. */
export function dickLogout(id: Id): Promise<Reply> {
  return httpClient.post(netDiskApi.dickLogout, toFormData({ id }))
}

export function getFileInfo(params: { fsIds: string; id: Id }): Promise<Reply<{ dlink: string }[]>> {
  return httpClient.get(netDiskApi.getFileInfo, params)
}

export function getGainDownloadPath(params: DriveFile): Promise<Reply<string>> {
  return httpClient.get(netDiskApi.getGainDownloadPath, params)
}

export function getOneDownloadPath(params: DriveFile): Promise<Reply<string>> {
  return httpClient.get(netDiskApi.getOneDownloadPath, params)
}

export function getNetDriveAccessToken(params: { id: Id }): Promise<Reply<Voucher>> {
  return httpClient.get(netDiskApi.getNetDriveAccessToken, params)
}

export function getGoogleNetDriveAccessToken(params: { id: Id }): Promise<Reply<GoogleVoucher>> {
  return httpClient.get(netDiskApi.getGoogleNetDriveAccessToken, params)
}

export function getUniLoginNetworkDiskVoucher(params: object): Promise<Reply<GoogleVoucher>> {
  return httpClient.get('/uni-login/login/getNetworkDiskVoucher', params)
}

/** The token with which a page speaks to Baidu Netdisk itself; empty when there is none. */
export async function readBaiduToken(id: Id): Promise<string> {
  const { data } = await getNetDriveAccessToken({ id })
  return data ? decryptAes(data.ossOptions, data.secretIv) : ''
}

/** What a page needs to speak to Google Drive or OneDrive itself. */
export interface DriveAccess {
  accessToken?: string
  /** The same under another name. */
  token?: string
  clientId?: string
  clientSecret?: string
  refreshToken?: string
  /** Seconds. */
  expiresIn?: number
}

export async function readDriveAccess(params: { id?: Id }): Promise<DriveAccess> {
  const { data } = await getUniLoginNetworkDiskVoucher(params)
  try {
    return JSON.parse(data ? decryptAes(data.content, data.offset) : '{}') as DriveAccess
  } catch {
    // The failure would quote what was decrypted.
    return {}
  }
}

/** Google lists these files from now on. */
export function saveFileList(files: { fileId: string; iconPath: string }[]): Promise<Reply> {
  return httpClient.post('uni-login/user/saveFileList', files)
}
