/*
 * Shares the chosen ids between components through Pinia. Each id is undefined until its own
 * setter is called, and setting one leaves the other two as they were.
 */
import { defineStore } from 'pinia'
import type { Id } from '../classPage/classPageInputs'

/** The school, class and classroom that the teacher has chosen. */
export const useUserStore = defineStore('user', {
  state: () => ({
    schoolId: undefined as Id | undefined,
    clazzId: undefined as Id | undefined,
    classroomId: undefined as Id | undefined,
  }),
  actions: {
    setSchoolId(schoolId: Id) {
      this.schoolId = schoolId
    },
    setClazzId(clazzId: Id) {
      this.clazzId = clazzId
    },
    setClassroomId(classroomId: Id) {
      this.classroomId = classroomId
    },
  },
})
