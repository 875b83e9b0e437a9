import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'
import type { Page } from '../lists/useInfiniteList'
import type { ResourceRecord } from '../resources/ResourceRecord'

export interface NoticeRow {
  id: number
  /** What the notice is about: a `NoticeBizType`, or a kind that this page doesn't know. */
  bizType: number
  noticeName: string
  createTime: string
  isRead: boolean
}

export interface NoticeDetail {
  noticeName: string
  description: string
}

/** True where nothing is unread. */
export type NoticeReadFlags = Record<'system' | 'interaction' | 'creation' | 'activity', boolean>

/** A resource with the pictures that show it. */
export interface NewestResource extends ResourceRecord {
  coverPath?: string
}

export function getTypeRead(): Promise<Reply<Partial<NoticeReadFlags>>> {
  return httpClient.get('/resource/notice/public/getTypeRead')
}

export function allRead(): Promise<Reply> {
  return httpClient.get('/resource/notice/public/allRead')
}

export function getSystemNoticePage(query: { pageNum: number; pageSize: number }): Promise<Reply<Page<NoticeRow>>> {
  return httpClient.get('/resource/notice/public/getSystemNoticePage', query)
}

export function queryNotice(id: number): Promise<Reply<NoticeDetail>> {
  return httpClient.get('/resource/notice/public/query', { id })
}

export function getBannerListByMenuCode(menuCode: string): Promise<Reply<{ bannerPath: string }[]>> {
  return httpClient.get('resource/banner/getBannerListByMenuCode', { menuCode })
}

export function getNewestResourceList(): Promise<Reply<NewestResource[]>> {
  return httpClient.get('resource/resource/getNewestResourceList')
}
