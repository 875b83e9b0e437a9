/*
 * Reads and saves the descriptive texts of a course. They may be missing when read, but saving
 * takes all six, so the gaps have to be filled in between.
 */
import { httpClient } from '../../shell/http'
import type { Reply } from '../../shell/http/envelopes'

/** What a course tells about itself. */
export interface CourseTexts {
  courseName: string
  briefIntroduction: string
  courseTarget: string
  teachingPlan: string
  studyRequirement: string
  assessmentCriterion: string
}

/** The stored texts may be missing. */
export interface CourseInfo extends Partial<CourseTexts> {
  id: number | string
  courseId: number | string
}

export function getCourseInfo(courseId: string): Promise<Reply<CourseInfo>> {
  return httpClient.get('/resource/course/getCourseInfo', { courseId })
}

/**
 * The record is named by its id; courseId isn't part of what is sent.
 */
export function ditCourse(course: CourseTexts & Pick<CourseInfo, 'id'>): Promise<Reply> {
  return httpClient.post('/resource/course/ditCourse', course)
}
