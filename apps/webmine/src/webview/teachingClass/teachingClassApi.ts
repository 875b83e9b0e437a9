/*
 * Gathers the requests about the classes of a course, their students, groups and reviews. Each
 * method shapes the parameters and hands on the client's promise, so handling a refusal is left to
 * the caller. The calls under /resource/course are typed with Reply, the cloudClass ones with
 * OldReply, so the two kinds of answer can't be read alike.
 */
import { httpClient } from '../../shell/http'
import type { OldReply, Reply } from '../../shell/http/envelopes'

/**
 * Since both forms occur, 7 and '7' may name the same record yet differ under ===.
 */
type Id = number | string

/** A class that has the course. */
export interface TeachingClassroom {
  id: Id
  clazzName: string
}

export interface ClassroomStudent {
  /** Of the row, not of the student. */
  id: Id
  studentName: string
  studentNo: string
  telephone: string
}

/**
 * These numbers are sent to the service, so they can't be renumbered here alone.
 */
export enum ClassroomBizType {
  ADMIN_CLASSROOM = 1,
  CUSTOM_CLASSROOM = 2,
  GROUP = 3,
}

/** A class that may be attached, or give its students. */
export interface ClassroomCandidate {
  /**
   * Together with bizType this is all that the two batch calls send of a candidate.
   */
  clazzId: Id
  clazzName: string
  courseName?: string
  bizType: ClassroomBizType
}

export interface GroupingStudent {
  studentId: Id
  studentName: string
  userIconPath: string
  /**
   * Not interpreted here, just handed back unchanged when the student is put into a group.
   */
  sourceType: unknown
}

export interface ClassGrouping {
  groupingId: Id
  /** A letter from "A" to "L". */
  groupingName: string
  studentList: GroupingStudent[]
}

export interface MoralStatistic {
  studentId: Id
  studentName: string
  studentIconPath: string
  awardedMarksNum: number
  deductionNum: number
}

export interface ReviewTypeItem {
  id: Id
  cnCodeName: string
  /** The address of its picture. */
  code: string
  /** The score. */
  ext1: string
}

const course = '/resource/course'
/**
 * Used by the four calls that remove something; the other posts leave the content type to the
 * client.
 */
const asForm = { headers: { 'Content-Type': 'multipart/form-data' } }

export const teachingClassApi = {
  getCourseClazzList: (courseId: string): Promise<Reply<TeachingClassroom[]>> => httpClient.get(`${course}/getCourseClazzList`, { courseId }),
  // A class made from a name is of the custom kind; candidates that exist already go through
  // batchAddCourseClazz with their own kind.
  addCourseClazz: (courseId: string, bizName: string): Promise<Reply> =>
    httpClient.post(`${course}/addCourseClazz`, { courseId, bizName, bizType: ClassroomBizType.CUSTOM_CLASSROOM }),
  // Both values go out as strings: clazzId 12 with bizType 1 becomes '12' and '1'.
  batchAddCourseClazz: (courseId: string, list: ClassroomCandidate[]): Promise<Reply> =>
    httpClient.post(`${course}/batchAddCourseClazz`, { courseId, clazzList: list.map(({ clazzId, bizType }) => ({ clazzId: String(clazzId), bizType: String(bizType) })) }),
  updateCourseClazz: (id: Id, bizName: string): Promise<Reply> => httpClient.post(`${course}/updateCourseClazz`, { id, bizName }),
  delCourseClazz: (id: Id): Promise<Reply> => httpClient.post(`${course}/delCourseClazz`, { id }, asForm),

  // The search text is fixed as empty, so a caller who wants to narrow the list has to filter the
  // reply.
  getCourseClazzStudentList: (id: Id): Promise<Reply<ClassroomStudent[]>> => httpClient.get(`${course}/getCourseClazzStudentList`, { id, search: '' }),
  kickOut: (id: Id): Promise<Reply> => httpClient.post(`${course}/kickOut`, { id }, asForm),
  /** 0 means all kinds. */
  getCourseGiveLessonsClazzList: (courseId: string, type: number): Promise<Reply<ClassroomCandidate[]>> =>
    httpClient.get(`${course}/getCourseGiveLessonsClazzList`, { courseId, ...(type && { type }) }),
  // Unlike in batchAddCourseClazz, bizType stays a number here; clazzId is a string in both.
  batchAddCourseClazzStudent: (id: Id, list: ClassroomCandidate[]): Promise<Reply> =>
    httpClient.post(`${course}/batchAddCourseClazzStudent`, { id, clazzList: list.map(({ clazzId, bizType }) => ({ clazzId: String(clazzId), bizType })) }),

  getClazzGroupingStudentList: (id: Id): Promise<Reply<ClassGrouping[]>> => httpClient.get(`${course}/getClazzGroupingStudentList`, { id }),
  addClazzGrouping: (courseId: string, clazzId: Id, bizName: string): Promise<Reply> => httpClient.post(`${course}/addClazzGrouping`, { courseId, bizName, clazzId }),
  updateClazzGrouping: (id: Id, bizName: string): Promise<Reply> => httpClient.post(`${course}/updateClazzGrouping`, { id, bizName }),
  // The key is groupingId here, while updateClazzGrouping sends the group as id.
  delClazzGrouping: (groupingId: Id): Promise<Reply> => httpClient.post(`${course}/delClazzGrouping`, { groupingId }, asForm),
  /** The students who are in no group yet. */
  getClazzDidNotJoinGroupingStudentList: (id: Id): Promise<Reply<GroupingStudent[]>> => httpClient.get(`${course}/getClazzDidNotJoinGroupingStudentList`, { id }),
  // Copies four fields by name, so whatever else a page has put on its student objects isn't sent.
  batchAddCourseClazzGroupingStudent: (groupingId: Id, list: GroupingStudent[]): Promise<Reply> =>
    httpClient.post(`${course}/batchAddCourseClazzGroupingStudent`, {
      groupingId,
      studentList: list.map(({ userIconPath, studentId, studentName, sourceType }) => ({ userIconPath, studentId, studentName, sourceType })),
    }),
  // Both arguments have the same type, so the compiler won't notice a swap: groupingId comes
  // second.
  delGroupingStudent: (id: Id, groupingId: Id): Promise<Reply> => httpClient.post(`${course}/delGroupingStudent`, { id, groupingId }, asForm),

  getSchoolMoralStatistics: (clazzId: Id): Promise<OldReply<MoralStatistic[]>> => httpClient.get('/cloudClass/clazzManage/getSchoolMoralStatistics', { clazzId }),
  // Either list may be absent from the reply, so each needs a fallback.
  getReviewsType: (): Promise<OldReply<{ praiseList?: ReviewTypeItem[]; toBeImprovedList?: ReviewTypeItem[] }>> =>
    httpClient.get('/oldSystem/cloudClass/clazzManage/getReviewsType'),
  // One request covers all the students given. dictId goes out as a string, the other ids as they
  // are.
  addReviews: (clazzId: Id, dictId: Id, studentIds: Id[]): Promise<OldReply> =>
    httpClient.post('/oldSystem/cloudClass/clazzManage/addReviews', { clazzId, dictId: String(dictId), studentIds }),
}
