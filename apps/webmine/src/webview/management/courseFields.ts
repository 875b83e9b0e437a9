/*
 * Lists the course texts with their labels and line counts, and derives a complete set of texts
 * from that list.
 */
import type { CourseInfo, CourseTexts } from './courseApi'

export const courseFields: { key: keyof CourseTexts; label: string; lines: number }[] = [
  { key: 'courseName', label: '课程名称', lines: 1 },
  { key: 'briefIntroduction', label: '课程简介', lines: 3 },
  { key: 'courseTarget', label: '课程目标', lines: 3 },
  { key: 'teachingPlan', label: '教学计划', lines: 3 },
  { key: 'studyRequirement', label: '学习要求', lines: 3 },
  { key: 'assessmentCriterion', label: '考核标准', lines: 3 },
]

/**
 * Null and undefined become '', and keys outside the list, such as id, are dropped.
 */
export function textsOf(course: Partial<CourseInfo>): CourseTexts {
  return Object.fromEntries(courseFields.map(({ key }) => [key, course[key] ?? ''])) as unknown as CourseTexts
}
