import { logFailure } from '@teaching/failure-log'
import { reactive } from 'vue'
import { getResourceTypes, getUserSearchParameter } from '../myResourceApi'
import type { PersonalFilter } from './resourceStore'

interface ResourceFilterChoice {
  field: keyof Pick<PersonalFilter, 'courseId' | 'gradeId' | 'resourceType'>
  /** The first one narrows nothing. */
  options: { value: string; label: string }[]
  chosen: string
}

/** What the teacher's resources can be narrowed to. */
export function useResourceFilters(changeFilter: (change: Partial<PersonalFilter>) => Promise<void>) {
  const courses: ResourceFilterChoice = reactive({ field: 'courseId', options: [{ value: '0', label: '全部科目' }], chosen: '0' })
  const grades: ResourceFilterChoice = reactive({ field: 'gradeId', options: [{ value: '0', label: '全部年级' }], chosen: '0' })
  const types: ResourceFilterChoice = reactive({ field: 'resourceType', options: [{ value: '00', label: '全部类型' }], chosen: '00' })

  async function loadTypes(): Promise<void> {
    const { data = [] } = await getResourceTypes()
    types.options.push(...data.map(({ code, cnCodeName }) => ({ value: String(code), label: cnCodeName })))
  }

  async function loadCoursesAndGrades(): Promise<void> {
    const { data } = await getUserSearchParameter()
    courses.options.push(...(data?.courseList ?? []).map(({ courseId, courseName }) => ({ value: String(courseId), label: courseName })))
    grades.options.push(...(data?.gradeList ?? []).map(({ gradeId, gradeName }) => ({ value: String(gradeId), label: gradeName })))
  }

  for (const load of [loadTypes, loadCoursesAndGrades]) {
    load().catch((error: unknown) => logFailure('load the filters of the resources', error))
  }

  function choose(filter: ResourceFilterChoice, value: string): void {
    filter.chosen = value
    void changeFilter({ [filter.field]: value === filter.options[0]!.value ? '' : value })
  }

  return { filters: [courses, grades, types], choose }
}
