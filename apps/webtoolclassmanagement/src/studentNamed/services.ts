import type { ClassRecord, Id, Student } from '../classPage/classPageInputs'
import { get, post } from '../shell/http'

export type ListedStudent = Pick<Student, 'studentId' | 'studentName' | 'studentIconPath'>

/** Starts a roll call and answers its id. */
export function addAttendance({ schoolId, classroomId, clazzId, classChineseName }: ClassRecord) {
  return post<string>('/cloudClass/clazzManage/addAttendance', {
    schoolId,
    // One id, though the service's name for it says otherwise.
    classroomIds: classroomId,
    clazzList: [clazzId],
    objectName: classChineseName,
  })
}

export function signInCount(params: { checkUuid: string; schoolId: Id; clazzId: Id }) {
  return get<{ unSignInStudentList?: ListedStudent[]; signInStudentList?: ListedStudent[] }>('/cloudClass/clazzManage/signInCount', params)
}

export function batchSignIn(body: { checkUuid: string; studentIds: Id[] }) {
  return post('/cloudClass/clazzManage/batchSignIn', body)
}
