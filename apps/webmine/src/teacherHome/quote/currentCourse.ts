import { logFailure } from '@teaching/failure-log'
import { callHost, currentEnv, hostOffers, textOf } from '../../shell/host/callHost'
import { WebviewEnv } from '../../shell/host/webviewStore'
import type { LibraryCourse } from './quoteApi'

const sameFields = ['clazzId', 'courseId', 'courseType', 'editionId', 'gradeId', 'id', 'phaseId', 'volumeId'] as const

type CourseKeys = Partial<Record<typeof sameFields[number], number | string | null>>

/** The course that the host has open. */
export interface CurrentCourseInfo extends CourseKeys {
  /** The host spells it like this. */
  vaild: boolean
  chapterId?: number | string | null
}

/** Only the Windows host knows of courses. */
export async function getCurrentCourse(): Promise<CurrentCourseInfo | undefined> {
  if (currentEnv() !== WebviewEnv.Windows || !await hostOffers('GetCurrentCourse')) return undefined
  try {
    const course = JSON.parse(textOf(await callHost('GetCurrentCourse')) || 'null') as CurrentCourseInfo | null
    return course?.vaild ? course : undefined
  } catch (error) {
    logFailure('ask for the open course', error)
    return undefined
  }
}

/** Some ids come as numbers, others as texts. */
export function isSameCourse(course: LibraryCourse, current: CurrentCourseInfo): boolean {
  return sameFields.every((field) => String(course[field] ?? '') === String(current[field] ?? ''))
}
