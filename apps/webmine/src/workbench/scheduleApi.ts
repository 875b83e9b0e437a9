import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'
import type { Page } from '../lists/useInfiniteList'
import type { ResourceRecord } from '../resources/ResourceRecord'
import type { ScheduleDayRow, ScheduleDeleteScope, ScheduleDetail, ScheduleRecord, TodoDetail, TodoRecord, TodoRow } from './scheduleRecords'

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

const schedule = '/resource/user/schedule'

/** Adds or copies an event; with an `id` and a scope it edits one. */
export function addSchedule(record: ScheduleRecord): Promise<Reply> {
  return httpClient.post(`${schedule}/addSchedule`, record)
}

export function getScheduleInfo(id: string): Promise<Reply<ScheduleDetail>> {
  return httpClient.get(`${schedule}/getScheduleInfo`, { id })
}

export function getScheduleListByTime(dateTime: string): Promise<Reply<ScheduleDayRow[]>> {
  return httpClient.get(`${schedule}/getScheduleListByTime`, { dateTime })
}

/** The days within a range that hold events. */
export function getScheduleLabel(range: { startTime: string; endTime: string }): Promise<Reply<string[]>> {
  return httpClient.get(`${schedule}/getScheduleLabel`, range)
}

/** Deletes an event or a to-do. */
export function delUserSchedule(id: string, delType: ScheduleDeleteScope): Promise<Reply> {
  return httpClient.post(`${schedule}/delUserSchedule`, { id, delType }, { headers: { 'Content-Type': 'multipart/form-data' } })
}

/** Adds a to-do, or changes one that has an `id`. Without `data` nothing was saved. */
export function addUserSchedule(record: TodoRecord): Promise<Reply<boolean>> {
  return httpClient.post(`${schedule}/addUserSchedule`, record)
}

export function getUserScheduleInfo(id: string): Promise<Reply<TodoDetail>> {
  return httpClient.get(`${schedule}/getUserScheduleInfo`, { id })
}

/** `scheduleState` 3 selects the done ones. */
export function getWaitToBeDonePage(query: { pageNum: number; pageSize: number; bizType?: number; scheduleState?: 3 }): Promise<Reply<Page<TodoRow>>> {
  return httpClient.get(`${schedule}/getWaitToBeDonePage`, { bizType: 1, ...query })
}

/** Marks items of a to-do as done ("2") or open ("1"). */
export function updateMatter(change: { matterIds: (number | string)[]; matterState: '1' | '2'; userScheduleId: string }): Promise<Reply<boolean>> {
  return httpClient.post(`${schedule}/updateMatter`, change)
}

export interface ResourceQuery {
  /** Missing at the top. */
  parentId?: string
  search?: string
  pageNum: number
  pageSize: string
  sort: 'desc'
}

export function getUserResources(query: ResourceQuery, signal: AbortSignal): Promise<Reply<Page<NewestResource>>> {
  return httpClient.post('/resource/resource/getUserResources', query, { signal })
}
