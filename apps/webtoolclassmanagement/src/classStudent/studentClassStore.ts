import { defineStore } from 'pinia'
import type { Id, Student } from '../classPage/classPageInputs'
import type { ReviewItem } from './services'

/** 1 praises, 2 asks for improvement. */
export type CommentType = 1 | 2

/** Whom a comment goes to, and what the last one said. */
export const useStudentClassStore = defineStore('studentClass', {
  state: () => ({
    scoreInfo: undefined as ReviewItem | undefined,
    checkedStudent: [] as Student[],
    studentId: [] as Id[],
    commentType: 1 as CommentType,
    /** How many changes to students the service has taken. Each makes the list on the page old. */
    savedChanges: 0,
  }),
  getters: {
    scoreName: ({ checkedStudent }): string => checkedStudent.map(({ studentName }) => studentName).join(','),
  },
  actions: {
    setScoreInfo(scoreInfo: ReviewItem) {
      this.scoreInfo = scoreInfo
    },
    setCheckedStudent(checkedStudent: Student[]) {
      this.checkedStudent = checkedStudent
    },
    setStudentId(studentId: Id[]) {
      this.studentId = studentId
    },
    setCommentType(commentType: CommentType) {
      this.commentType = commentType
    },
    noteSavedChange() {
      this.savedChanges++
    },
  },
})
