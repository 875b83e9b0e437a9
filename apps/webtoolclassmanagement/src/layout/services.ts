/*
 * Asks the class service for a teacher's schools, then a school's grades with their classes, then
 * a class's students. Each step needs ids from the one before.
 */
import type { AttendanceSummary, Id, Student } from '../classPage/classPageInputs'
import { get } from '../shell/http'

export interface School {
  schoolId: Id
  schoolName: string
  teacherId: Id
}

export interface Clazz {
  clazzId: Id
  clazzName: string
  classroomId: Id
}

export interface Grade {
  gradeId: Id
  gradeName: string
  /**
   * Without classes, be it missing, null or empty, the picker shows the grade as a leaf.
   */
  classes?: Clazz[] | null
}

export function findSchoolInfo() {
  return get<School[]>('/cloudClass/clazzManage/findSchoolInfo')
}

export function getClazzInfo(params: { schoolId: Id; teacherId: Id }) {
  return get<Grade[]>('/cloudClass/clazzManage/getClazzInfo', params)
}

export function getStudents(params: { schoolId: Id; clazzId: Id }) {
  return get<AttendanceSummary & { studentList?: Student[] }>('/cloudClass/clazzManage/getStudents', params)
}
