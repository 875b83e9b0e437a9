import { httpClient } from '../shell/http'
import type { Reply } from '../shell/http/envelopes'

type Days<Name extends string, Value> = Partial<Record<`${Name}${1 | 2 | 3 | 4 | 5 | 6 | 7}`, Value>>

/** One lesson period of one class, with its subject on each day that has one. */
export interface TimetableItem extends Days<'week', string> {
  clazzName: string
  workAndRestQuantum: string
}

export interface TimetableClass {
  clazzId: number | string
  clazzName: string
}

export interface TimetablePlan {
  uuid: string
  planName: string
  isStop?: boolean | number
}

export interface TimetableCourse {
  teacherId?: number | string
  teacherName?: string
  courseName: string
  /** Set for lessons of even weeks. */
  courseType?: boolean | number
}

/** One lesson period of a class, Monday to Sunday. */
export interface TimetableRow {
  clazzIndex: number
  startTime: string
  endTime: string
  /** With a `strategy` the lessons of odd and even weeks differ. */
  items: { strategy?: boolean | number; courses?: TimetableCourse[] }[]
}

const base = '/resource/timetable'

export function getMyTimetable(): Promise<Reply<{ itemList?: TimetableItem[] }>> {
  return httpClient.get(`${base}/getMyTimetable`)
}

export function getTimetableClazzList(): Promise<Reply<TimetableClass[]>> {
  return httpClient.get(`${base}/getTimetableClazzList`)
}

export function getTimetablePlans(params: { pageNum: number; pageSize: number }): Promise<Reply<{ list?: TimetablePlan[] }>> {
  return httpClient.get(`${base}/getTimetablePlans`, params)
}

export function getClassTimetable(params: { clazzId: TimetableClass['clazzId']; planUuid: string }): Promise<Reply<TimetableRow[]>> {
  return httpClient.get(`${base}/getClassTimetable`, params)
}
