/*
 * Holds the ids of the ticked students and derives the students themselves from the current list,
 * so an id missing from a refreshed list stays held but doesn't count. Each change of the derived
 * list goes to the store.
 */
import { computed, ref, watch } from 'vue'
import type { ClassPageInputs, Id, Student } from '../classPage/classPageInputs'
import { useStudentClassStore } from './studentClassStore'

/** The students ticked for a group comment. A refreshed list keeps them, another class has none of them. */
export function useCheckedStudents(inputs: Readonly<ClassPageInputs>) {
  const store = useStudentClassStore()
  const isBatchComment = ref(false)
  const checkedStudentId = ref<Id[]>([])
  const checkedStudent = computed(() => inputs.studentList.filter(({ studentId }) => checkedStudentId.value.includes(studentId)))
  const checkAll = computed({
    // The length check keeps an empty list from counting as fully ticked, since 0 equals 0.
    get: () => checkedStudent.value.length > 0 && checkedStudent.value.length === inputs.studentList.length,
    set: (isOn) => { checkedStudentId.value = isOn ? inputs.studentList.map(({ studentId }) => studentId) : [] },
  })
  const isIndeterminate = computed(() => checkedStudent.value.length > 0 && !checkAll.value)

  watch(() => inputs.getInfoData.clazzId, () => { checkedStudentId.value = [] })
  // The filter builds a new array each time, so a refreshed list also reaches the store. Unticking
  // the last student still gets through, because `previous` isn't empty then.
  watch(checkedStudent, (students, previous) => {
    // Without ticks the store belongs to the student whose card was opened.
    if (!students.length && !previous.length) return
    store.setCheckedStudent(students)
    store.setStudentId(students.map(({ studentId }) => studentId))
  })

  function setChecked({ studentId }: Student, isChecked: boolean): void {
    // Taking the id out first prevents duplicates: ticking 1 in [1, 2] gives [2, 1].
    const others = checkedStudentId.value.filter((id) => id !== studentId)
    checkedStudentId.value = isChecked ? [...others, studentId] : others
  }

  function setBatchComment(isOn: boolean): void {
    isBatchComment.value = isOn
    checkedStudentId.value = []
  }

  return { isBatchComment, setBatchComment, checkedStudentId, checkedStudent, setChecked, checkAll, isIndeterminate }
}
