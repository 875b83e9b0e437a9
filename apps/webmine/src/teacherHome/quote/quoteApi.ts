import { httpClient } from '../../shell/http'
import type { OldReply } from '../../shell/http/envelopes'

/** One of the teacher's courses, with the class that takes it. */
export interface LibraryCourse {
  id: number | string
  planId: number | string
  /** Of type 2 it is named by `id`, otherwise by `planId`. */
  courseType: number
  courseName: string
  phaseId?: number | string
  phaseName?: string
  /** The subject. */
  courseId?: number | string
  editionId?: number | string
  editionName?: string
  gradeId?: number | string
  volumeId?: number | string
  /** "三年级下册". */
  gradeAndVolume?: string
  clazzId: number | string
  clazzName: string
  /** 1 while it runs. */
  ongoing: number
}

export interface FileQuote {
  quoteId: string
  quoteType: number
  chapterId: string
  /** "0" for the teacher's own library. */
  parentId: string
}

/** This service answers without an envelope. */
export async function getMyLibrary(schoolId: string): Promise<LibraryCourse[]> {
  return await httpClient.get<LibraryCourse[] | null>('/oldSystem/cloudClass/library/lessons/getMyLibrary', { schoolId }) ?? []
}

export function campusQuote(quote: FileQuote): Promise<OldReply> {
  return httpClient.post('/oldSystem/cloudClass/textbook/campusQuote', quote)
}
