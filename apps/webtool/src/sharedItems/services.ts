import { defHttp } from '../shell/http/defHttp'
import type { ShareInfoQuery } from './sharePayload'

/** The share service. It has told the visitor of a failure by the time a call rejects. */

export enum SharedType { Courseware = 3, LessonPlan = 8, Homework = 29, Video = 30, TestPaper = 33 }

export interface PagePicture { id: number | string; filePath: string }

export interface ShareResourceInfo {
  operateTime: string
  fileSize?: number
  resourceId: number | string
  resourceName: string
  logoPath?: string
  userId: number | string
  userName: string
  srcId?: number | string
  chapterId?: number | string
  parentChapterIds?: string
  isFolder: 0 | 1
  fileNum?: number
  resourceType?: number
  /** Folders have none. */
  filePath?: string | null
  /** The pages that may be seen before the resource is received. */
  dtoList?: PagePicture[]
  /** How many pages there are in all. */
  previewSize?: number
  parsingContent?: string
}

export type ShareLinkInfo = Pick<ShareResourceInfo, 'resourceName' | 'userName' | 'resourceType' | 'isFolder'>

export interface ShareBrand { cnCodeName: string; ext1: string; ext2: string; ext3: string }

export interface PhoneReceiver {
  id: string
  telephone: string
  userId: number | string
  resType: number
  chapterId: string
}

/** Nothing when there is no such resource. */
export function getShareResourceInfo(params: ShareInfoQuery): Promise<ShareResourceInfo | null> {
  return defHttp.get({ url: '/cloudClass/resource/shareResourceInfo', params: { ...params } })
}

/** The little that may be known before the extraction code is given. */
export function getShareResourceLinkInfo(params: ShareInfoQuery): Promise<ShareLinkInfo | null> {
  return defHttp.get({ url: '/cloudClass/resource/shareResourceLinkInfo', params: { ...params } })
}

export function getShareType(shareType: number): Promise<ShareBrand | null> {
  return defHttp.get({ url: '/cloudClass/resource/shareType', params: { shareType } })
}

/** Puts the resource into the drive of the account with this phone number. */
export function addShareResources(data: PhoneReceiver): Promise<unknown> {
  return defHttp.post({ url: '/cloudClass/resource/addShareResources', data: { ...data } })
}

/** Whether an account has this address. */
export async function verifyEmail(email: string): Promise<boolean> {
  return Boolean(await defHttp.get({ url: '/cloudClass/resource/login/verifyEmail', params: { email } }).catch(() => false))
}

export function addEmailShareResources(data: { id: string; email: string }): Promise<unknown> {
  return defHttp.post({ url: '/cloudClass/resource/addEmailShareResources', data })
}
