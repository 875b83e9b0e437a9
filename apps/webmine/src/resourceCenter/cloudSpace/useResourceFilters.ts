/*
 * Offers the courses, grades and types by which the resource list can be narrowed. Two independent
 * loads feed one computed list of choices, so one part can fail and be reloaded while the other
 * works. What is chosen is not kept here: it is read from the store's filter, and a new choice
 * goes out through the caller's `changeFilter`.
 */
import { computed } from 'vue'
import { useLoaded } from '../../shell/http/useLoaded'
import { getResourceTypes, getUserSearchParameter } from '../myResourceApi'
import { type PersonalFilter, useResourceStore } from './resourceStore'

interface ResourceFilterChoice {
  field: keyof Pick<PersonalFilter, 'courseId' | 'gradeId' | 'resourceType'>
  /** The first one narrows nothing. */
  options: { value: string; label: string }[]
  hasFailed: boolean
  reload: () => void
}

/** What the teacher's resources can be narrowed to. */
export function useResourceFilters(changeFilter: (change: Partial<PersonalFilter>) => Promise<void>) {
  const store = useResourceStore()
  const { data: types, state: typesState, reload: reloadTypes } = useLoaded('load the types of resources', async () =>
    ((await getResourceTypes()).data ?? []).map(({ code, cnCodeName }) => ({ value: String(code), label: cnCodeName })), [])
  const { data: known, state: knownState, reload: reloadKnown } = useLoaded('load the courses and grades', async () => {
    const { data } = await getUserSearchParameter()
    return {
      courses: (data?.courseList ?? []).map(({ courseId, courseName }) => ({ value: String(courseId), label: courseName })),
      grades: (data?.gradeList ?? []).map(({ gradeId, gradeName }) => ({ value: String(gradeId), label: gradeName })),
    }
  }, { courses: [], grades: [] })

  const filters = computed((): ResourceFilterChoice[] => {
    // Courses and grades come from one request: they fail together, and reloading either asks for
    // both.
    const ofKnown = { hasFailed: knownState.value === 'failed', reload: reloadKnown }
    return [
      { field: 'courseId', options: [{ value: '0', label: '全部科目' }, ...known.value.courses], ...ofKnown },
      { field: 'gradeId', options: [{ value: '0', label: '全部年级' }, ...known.value.grades], ...ofKnown },
      { field: 'resourceType', options: [{ value: '00', label: '全部类型' }, ...types.value], hasFailed: typesState.value === 'failed', reload: reloadTypes },
    ]
  })

  /** What the list is narrowed to now: the way back to the top ends it, a folder that is opened anew keeps it. */
  function chosenOf({ field, options }: ResourceFilterChoice) {
    // An unset field is '' in the store, which is neither "0" nor "00", so the first option stands
    // in. The same holds while the options are still loading. `filters` puts a first option into
    // each choice, which is why the `!` holds.
    return options.find(({ value }) => value === store.resourceFilter[field]) ?? options[0]!
  }

  function choose({ field, options }: ResourceFilterChoice, value: string): void {
    // The first option's value is a marker for this list only: "0" for `courseId` is passed on as
    // '', whereas "12" goes out unchanged.
    void changeFilter({ [field]: value === options[0]!.value ? '' : value })
  }

  return { filters, chosenOf, choose }
}
