import { logFailure } from '@teaching/failure-log'
import { reactive } from 'vue'
import { getResourceTypes, getUserSearchParameter } from '../myResourceApi'
import { type PersonalFilter, useResourceStore } from './resourceStore'

interface ResourceFilterChoice {
  field: keyof Pick<PersonalFilter, 'courseId' | 'gradeId' | 'resourceType'>
  /** The first one narrows nothing. */
  options: { value: string; label: string }[]
}

/** What the teacher's resources can be narrowed to. */
export function useResourceFilters(changeFilter: (change: Partial<PersonalFilter>) => Promise<void>) {
  const store = useResourceStore()
  const courses: ResourceFilterChoice = reactive({ field: 'courseId', options: [{ value: '0', label: '全部科目' }] })
  const grades: ResourceFilterChoice = reactive({ field: 'gradeId', options: [{ value: '0', label: '全部年级' }] })
  const types: ResourceFilterChoice = reactive({ field: 'resourceType', options: [{ value: '00', label: '全部类型' }] })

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

  /** What the list is narrowed to now: the way back to the top ends it, a folder that is opened anew keeps it. */
  function chosenOf({ field, options }: ResourceFilterChoice) {
    return options.find(({ value }) => value === store.resourceFilter[field]) ?? options[0]!
  }

  function choose({ field, options }: ResourceFilterChoice, value: string): void {
    void changeFilter({ [field]: value === options[0]!.value ? '' : value })
  }

  return { filters: [courses, grades, types], chosenOf, choose }
}
