import { httpClient } from '../shell/http'
import type { OldReply } from '../shell/http/envelopes'
import { toFormData } from '../shell/http/toFormData'

/** What teachers share in packs on their homepages, and who follows, likes and quotes it. */

export interface ResourcePackFile {
  resourceId: number | string
  resourceName: string
  resourceType: number | string
  quoteType: number | string
  /** How often it has been quoted. */
  total: number
  fileSize: number | string
  /** "YYYY-MM-DD HH:mm:ss". */
  updateTime?: string
  filePath?: string | null
  coverPath?: string | null
}

/** Files that a teacher has shared together, under one chapter of a textbook. */
export interface ResourcePack {
  noteId: number | string
  chapterId: number | string
  chapterName: string
  gradeName: string
  editionName: string
  /** "YYYY-MM-DD HH:mm:ss". */
  operationTime: string
  relateList?: ResourcePackFile[]
  /** Above 0 when the teacher who looks has liked it. */
  checkOrNotLike: number
  likeTotal: number
  checkOrNotCollect: number
  collectTotal: number
}

/** A teacher as the own homepage shows one. */
export interface TeacherAttentionInfo {
  userId: number | string
  schoolId: number | string
  userName?: string
  schoolName?: string
  /** Whether the teacher who looks follows this one. */
  whetherAttention: boolean
  shareNum: number
  total: number
  attentionNum: number
}

/** Following a teacher is recorded as a favourite. */
export enum AccessRecordType {
  follow = '1',
  like = '2',
  favorite = '3',
}

export interface AccessRecord {
  /** The teacher's `userId` or the pack's `noteId`. */
  foreignId: string
  accessType: AccessRecordType
  schoolId: string
}

interface PackQuery {
  pageNum: number
  pageSize: number
  userId: string
  schoolId: string
  search: string
}

export function pageUserShareResourceList(query: PackQuery, signal?: AbortSignal): Promise<OldReply<{ list?: ResourcePack[]; total: number }>> {
  return httpClient.get('/oldSystem/cloudClass/resource/pageUserShareResourceList', query, { signal })
}

export function getUserShareResourceInfo(query: { noteId: string }): Promise<OldReply<ResourcePack>> {
  return httpClient.get('/oldSystem/cloudClass/resource/getUserShareResourceInfo', query)
}

export function getAttentionInfo(teacher: { userId: string; schoolId: string }): Promise<OldReply<TeacherAttentionInfo>> {
  return httpClient.get('/oldSystem/cloudClass/resource/getAttentionInfo', teacher)
}

export function addUserAccessRecord(record: AccessRecord): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/addUserAccessRecord', record)
}

export function delUserAccessRecord(record: AccessRecord): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/delUserAccessRecord', record)
}

/** Takes a pack back that the teacher has shared. */
export function unshared(pack: { noteId: string }): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/unshared', pack)
}

/** Quotes all files of a pack into a course; without its folder and chapter into the teacher's own library. */
export function batchCampusQuote(quote: { noteId: string; parentId?: string; chapterId?: string }): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/textbook/batchCampusQuote', toFormData({ ...quote }))
}
