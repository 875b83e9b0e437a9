/*
 * Fetches the comments a teacher can give, sends them to students, and reads and corrects
 * attendance records. Each function only builds the request; judging the answer is left to the
 * caller.
 */
import type { Id } from '../classPage/classPageInputs'
import { get, post } from '../shell/http'

export interface ReviewItem {
  id: Id
  /** Address of the picture. */
  code: string
  cnCodeName: string
  /** The points, as shown. */
  ext1: string
}

export interface ReviewLists {
  praiseList: ReviewItem[]
  toBeImprovedList: ReviewItem[]
}

export interface AttendanceRecord {
  uuid: string
  startDate: string
  checkTime: string
  signCardTime?: string | null
  checkStatus?: string
}

export function getReviewsType() {
  return get<ReviewLists>('/cloudClass/clazzManage/getReviewsType')
}

/**
 * One request covers all the chosen students, with dictId naming the ReviewItem.
 */
export function addReviews(body: { clazzId: Id | undefined; dictId: Id; studentIds: Id[] }) {
  return post('/cloudClass/clazzManage/addReviews', body)
}

/**
 * Page number and size go into the path and, along with studentId, into the parameters too.
 */
export function getAttendanceRecords(params: { pageNum: number; pageSize: number; studentId: Id }) {
  const { pageNum, pageSize } = params
  return get<{ list?: AttendanceRecord[]; total?: number }>(`/cloudClass/clazzManage/getAttendanceRecords/${pageNum}/${pageSize}`, params)
}

/** Corrects one student's entry of a past roll call: 1 has arrived, 0 has not. */
export function signIn(params: { checkUserId: Id; checkUuid: string; signInStatus: 0 | 1 }) {
  // The values travel as parameters, so the body stays undefined.
  return post('/cloudClass/clazzManage/signIn', undefined, params)
}
