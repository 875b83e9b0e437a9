/*
 * Asks the service for what a resource search shows: the kinds of resources found for a text, and
 * one page of the resources themselves. Both requests take the same text, and the `dictCode` of a
 * chosen kind comes back in the second as `resourceType`.
 */
import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'

/** A kind of published resources that the search has found. */
export interface ResourceTypeTab {
  /** Sent as `resourceType`. */
  dictCode: string
  dictName: string
  id: number
  ext1: string
}

/** A resource that somebody has published. */
export interface AiResourceRow {
  id: number | string
  resourceName: string
  resourceType: number
  chapterId?: number | string
  sourceType?: number | string
  coverPath: string
  chapterNameList?: string[]
  userName: string
  userIconPath: string
  likeNum?: number
  downloadNum?: number
}

interface ResourcePage {
  records: AiResourceRow[]
  total: number
  current: number
}

export function getResourceTypeList(search: string): Promise<Reply<ResourceTypeTab[]>> {
  return httpClient.get('/resource/ai/getResourceTypeList', { search })
}

/**
 * The "all" tab leaves `resourceType` undefined, so its own code '-1' never goes out as a kind.
 */
export function getResourcePage(query: { search: string; resourceType?: string; pageNum: number; pageSize: number }): Promise<Reply<ResourcePage>> {
  return httpClient.get('/resource/ai/getResourcePage', query)
}
