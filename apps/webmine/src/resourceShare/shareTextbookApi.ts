import { httpClient } from '../shell/http'
import type { OldReply, Reply } from '../shell/http/envelopes'

/** Sharing of resources and packs, and the textbooks and courses under whose chapters they stand. */

/** What is shared: a resource, or a whole pack of them. */
export interface SharedSubject {
  /** Left out for a pack. */
  id?: string
  /** Left out for types that the share service has no code for; a pack's is a number. */
  resType?: string | number
  /** The course that a resource belongs to; for a pack its own id. */
  superiorsId: string
  chapterId: string
}

export interface LinkParams extends SharedSubject {
  /** "1" for a link that is open to all, "2" for one with a password. */
  algorithmType: '1' | '2'
  timeScope: string
  shareType: string
  sourceType: string
  pwd?: string
  theirChapterId?: string
}

export interface ShareRequest extends SharedSubject {
  telephone: string
  shareType: string
  theirChapterId?: string
  platformChapterId?: string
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

export function shareResource(params: LinkParams, signal?: AbortSignal): Promise<OldReply<{ shareLink: string; sharePwd?: string }>> {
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

/** A course's textbook, by the ids of the old system. */
export interface CourseTextbook {
  phase: number | string
  course: number | string
  grade: number | string
  edition: number | string
  volume: number | string
}

export interface CourseChapterNode {
  chapterId: number | string
  label: string
  children?: CourseChapterNode[]
}

/** The folder that holds a course's resources. */
export function getGenerateCourseId(course: CourseTextbook & { courseType: string; clazzId: string; id: number | string }): Promise<OldReply<number | string>> {
  return httpClient.post('/oldSystem/cloudClass/textbook/getGenerateCourseId', course)
}

export function getLessonChapterList(textbook: CourseTextbook): Promise<OldReply<CourseChapterNode[]>> {
  return httpClient.get('/oldSystem/cloudClass/question/getLessonChapterList', textbook)
}
