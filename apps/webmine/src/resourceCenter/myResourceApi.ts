import { httpClient } from '../shell/http'
import type { OldReply, Reply } from '../shell/http/envelopes'
import { toFormData } from '../shell/http/toFormData'

/** What the resource center asks about the teacher's own resources, beyond the drive's services. */

export interface SearchParameters {
  gradeList?: { gradeId: number | string; gradeName: string }[]
  courseList?: { courseId: number | string; courseName: string }[]
}

export function getResourceTypes(): Promise<Reply<{ code: number | string; cnCodeName: string }[]>> {
  return httpClient.get('/resource/resource/getResourceTypes?type=2')
}

/** The grades and courses that the teacher's resources belong to. */
export function getUserSearchParameter(): Promise<Reply<SearchParameters>> {
  return httpClient.get('/resource/resource/getUserSearchParameter')
}

interface NewResource {
  resourceName: string
  uploadChannel: number
  isFolder: 0 | 1
  /** 0 at the top. */
  parentId: number
  resourceType: number
}

export function addPlatformResources<Created>(resource: NewResource): Promise<OldReply<Created>> {
  return httpClient.post('/oldSystem/cloudClass/resource/addPlatformResources', resource)
}

export function updateResourceName(resource: { id: number; resourceName: string }): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/updateResourceName', resource)
}

/** Test papers and homework have names of their own. */
export function updateBook(book: { id: number; bookName: string }): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/exercise/book/updateBook', book)
}

// What others have shared with the teacher

export interface ShareRef {
  /** The share's `noteId`. */
  id: string
  resType: string
  /** One file of the share; empty for all of it. */
  resourceId: string
}

export interface ReceivedShare {
  noteId: number | string
  /** The state of the share. */
  ext2: string
  /** Its resource type. */
  ext3: string
  userIconPath?: string
  userName: string
  comment?: string
}

export interface SharedFile {
  id: number | string
  resourceId: number | string
  resourceName: string
  quoteType: number
  fileSuffix?: string
  fileSize: number
  /** Begins with "YYYY-MM-DD". */
  shareTime?: string
  resourceStatus: number
  chapterNames?: string
}

export function receiveShare(share: ShareRef & { parentId: string }): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/updateResourceType', toFormData({ ...share }))
}

export function ignoreShare(share: ShareRef): Promise<OldReply> {
  return httpClient.delete('/oldSystem/cloudClass/resource/loseSightOf', toFormData({ ...share }))
}

export function pageShareRecordsList(query: { pageNum: number; pageSize: number; ext2: number }): Promise<OldReply<{ list: ReceivedShare[]; total: number }>> {
  return httpClient.get('/oldSystem/cloudClass/textbook/pageShareRecordsList', query)
}

export function getShareRecordsInfo(query: { id: string }): Promise<OldReply<SharedFile[]>> {
  return httpClient.get('/oldSystem/cloudClass/textbook/getShareRecordsInfo', query)
}
