/*
 * Answers timetable requests, each behind an access token, from seed data that is loaded once and
 * only read. A class keeps one line of text a period; these are unfolded into a grid of periods by
 * days. The teacher's own view filters the same grid, so both views agree.
 */
import timetables from '../seed/timetables.json' with { type: 'json' }
import { defineService, newSystem } from '../service.ts'
import { withAccessToken } from '../store/signedIn.ts'

const { periods, classes, plans } = timetables
const teachers = timetables.teachers as Record<string, number>
const names = timetables.names as Record<string, string>

/** "美术/音乐" is fine arts in odd weeks and music in even ones, "-" a free lesson. */
function readLesson(text: string) {
  // "美术/音乐" gives strategy 1 with course types 0 and 1, a single subject strategy 0, and "-"
  // strategy 0 without courses.
  const subjects = text === '-' ? [] : text.split('/')
  return {
    strategy: Number(subjects.length > 1),
    courses: subjects.map((courseName, courseType) => {
      const teacherId = teachers[courseName]
      // Spreading undefined adds nothing, so a subject without a teacher keeps just its name and
      // type.
      return { courseName, courseType, ...(teacherId && { teacherId, teacherName: names[teacherId] }) }
    }),
  }
}

/** Each lesson period of a class: Monday to Friday, and a free weekend. */
function lessonsOf(lessons: string[]) {
  // The weekend lands on Saturday and Sunday only if a line names exactly five days.
  return lessons.map((line) => [...line.split(' '), '-', '-'].map(readLesson))
}

/** The timetables of the school: one truth for its classes and its teachers. */
export default defineService({
  base: '/services/gateway/api/resource/timetable',
  routes: {
    'GET /getMyTimetable': withAccessToken((_exchange, { userId }) => newSystem.success({
      itemList: classes.flatMap(({ clazzName, lessons }) => lessonsOf(lessons).flatMap((days, period) => {
        const own = days.flatMap(({ courses }, day) =>
          courses.filter(({ teacherId }) => teacherId === userId).map(({ courseName }) => [`week${day + 1}`, `${courseName}-${clazzName}`]))
        // The empty list vanishes in `flatMap`, so a period without own lessons gives no row.
        return own.length ? [{ clazzName, workAndRestQuantum: periods[period], ...Object.fromEntries(own) as object }] : []
      })),
    })),
    'GET /getTimetableClazzList': withAccessToken(() => newSystem.success(classes.map(({ clazzId, clazzName }) => ({ clazzId, clazzName })))),
    'GET /getTimetablePlans': withAccessToken(() => newSystem.success({ list: plans, total: plans.length })),
    'GET /getClassTimetable': withAccessToken(({ query }) => {
      const { lessons = [] } = classes.find(({ clazzId }) => String(clazzId) === query.get('clazzId')) ?? {}
      const isKnown = plans.some(({ uuid, isStop }) => uuid === query.get('planUuid') && isStop)
      return newSystem.success(isKnown ? lessonsOf(lessons).map((items, index) => {
        // Needs a period for every line of lessons.
        const [startTime, endTime] = periods[index]!.split('-')
        return { clazzIndex: index + 1, startTime, endTime, items }
      }) : [])
    }),
  },
})
