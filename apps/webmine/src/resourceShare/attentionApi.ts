import { httpClient } from '../shell/http'
import type { OldReply } from '../shell/http/envelopes'

/** What the teacher follows: colleagues, what they have shared lately, and the areas of national public resources. */

/** An area's site for resources of its schools. */
export interface PublicResourceArea {
  id: number | string
  /** The site's address. */
  code: string
  cnCodeName: string
  /** Its icon. */
  ext1?: string
  /** The picture of its card. */
  ext2?: string
  /** "1" for a card in the header, "0" for one in the list. */
  ext3?: string
  /** Where it lies. */
  ext4?: string
}

export interface FollowedTeacher {
  id: number | string
  userId: number | string
  schoolId: number | string
  userIconPath?: string
  userName: string
  schoolName: string
  shareNum?: number
  resourceNum?: number
  attentionNum?: number
}

/** A pack that a followed teacher has shared lately. */
export interface FollowShareDynamic {
  userId: number | string
  userName: string
  schoolId: number | string
  noteId: number | string
  courseName: string
  chapterName: string
}

interface PageQuery {
  pageNum: number
  pageSize: number
}

export function gainArea(): Promise<OldReply<PublicResourceArea[]>> {
  return httpClient.get('/oldSystem/cloudClass/class/resource/gainArea')
}

export function pageAttention(query: PageQuery, signal?: AbortSignal): Promise<OldReply<{ list?: FollowedTeacher[]; total: number }>> {
  return httpClient.get('/oldSystem/cloudClass/resource/pageAttention', query, { signal })
}

export function pageAttentionShareDynamic(query: PageQuery, signal?: AbortSignal): Promise<OldReply<{ list?: FollowShareDynamic[]; total: number }>> {
  return httpClient.get('/oldSystem/cloudClass/resource/pageAttentionShareDynamic', query, { signal })
}
