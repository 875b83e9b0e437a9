import { httpClient } from '../shell/http'
import type { OldReply, Reply } from '../shell/http/envelopes'

/** Sharing of resources, and the textbooks under whose chapters they are shared. */

/** A link to one resource; every field is a text. */
export interface LinkParams {
  id: string
  /** Left out for types that the share service has no code for. */
  resType?: string
  /** "1" for a link that is open to all, "2" for one with a password. */
  algorithmType: '1' | '2'
  timeScope: string
  chapterId: string
  shareType: string
  superiorsId: string
  sourceType: string
  pwd: string
  theirChapterId: string
}

export interface ShareRequest {
  telephone: string
  id: string
  resType?: string
  superiorsId: string
  shareType: string
  chapterId: string
  theirChapterId: string
  platformChapterId: string
}

export interface TextbookEntry {
  id: string
  dictName: string
  children?: TextbookEntry[]
}

export interface ChapterNode {
  id: string
  label: string
  children?: ChapterNode[]
}

export interface Textbook {
  textbookType: string
  phaseId: string
  courseId: string
  editionId: string
  gradeId: string
  volumeId: string
  educationId: string
}

export function shareResource(params: LinkParams, signal?: AbortSignal): Promise<OldReply<{ shareLink: string }>> {
  return httpClient.get('/oldSystem/cloudClass/resource/shareResource', params, { signal })
}

export function addWhiteBoardShareResources(request: ShareRequest): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/resource/addWhiteBoardShareResources', request)
}

/** The kinds of textbooks of a school, or with "0" of the platform. */
export function getEducationList(campusId: number | string): Promise<Reply<{ resourceType: number; resourceTypeName: string }[]>> {
  return httpClient.get('/resource/dict/getEducationList', {}, { headers: { campusId: String(campusId) } })
}

export function getBasicEducationList(): Promise<Reply<TextbookEntry[]>> {
  return httpClient.get('/resource/dict/getBasicEducationList')
}

export function getEspecialList(): Promise<Reply<TextbookEntry[]>> {
  return httpClient.get('/resource/dict/getEspecialList')
}

export function getOccupationList(): Promise<Reply<TextbookEntry[]>> {
  return httpClient.get('/resource/dict/getOccupationList')
}

/** This service gives its code as text. */
export async function getChapters(textbook: Textbook): Promise<ChapterNode[]> {
  const { code, data } = await httpClient.post<{ code: string | number; data?: ChapterNode[] }>('/resource/chapter/getChapters', textbook)
  return String(code) === '0' ? data ?? [] : []
}
