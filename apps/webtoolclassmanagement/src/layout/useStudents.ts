import { computed, onScopeDispose, ref } from 'vue'
import type { AttendanceSummary, ClassRecord, Id, Student } from '../classPage/classPageInputs'
import { drawMonster } from '../classPage/monsterAvatars'
import { hasSucceeded, warnOfRefusal } from '../shell/http'
import { getStudents } from './services'

const loaderMs = 2000

/** A student keeps the monster as long as the page is open. */
const monsters = new Map<Id, string>()

function monsterOf({ studentId }: Student): string {
  const monster = monsters.get(studentId) ?? drawMonster()
  monsters.set(studentId, monster)
  return monster
}

/** The students of the chosen class. Only the latest request counts: a late answer would mix two classes. */
export function useStudents(getInfoData: ClassRecord) {
  const studentList = ref<Student[]>([])
  const latestAttendance = ref<AttendanceSummary>()
  const loading = ref(false)
  const listedClazzId = ref<Id>('')
  /** There is no list for the chosen class, and none on its way. */
  const hasFailed = ref(false)
  const isAwaitingStudents = computed(() => listedClazzId.value !== getInfoData.clazzId)
  let latestRequest = 0
  let loaderTimer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(loaderTimer))

  async function getStudentInfo(): Promise<void> {
    const request = ++latestRequest
    const { schoolId, clazzId } = getInfoData
    clearTimeout(loaderTimer)
    loading.value = Boolean(clazzId)
    hasFailed.value = false
    if (!clazzId) return showStudents('', [])
    loaderTimer = setTimeout(() => { loading.value = false }, loaderMs)

    const result = await getStudents({ schoolId, clazzId }).catch(() => undefined)
    if (request !== latestRequest) return
    if (result && hasSucceeded(result)) {
      const { studentList: students, latestAttendance: latest, signIn = 0, unSignIn = 0 } = result.data ?? {}
      const pictured = (students ?? []).map((student) => ({ ...student, studentIconPath: monsterOf(student) }))
      return showStudents(clazzId, pictured, { latestAttendance: latest, signIn, unSignIn })
    }
    if (result) warnOfRefusal(result)
    // After a failed refresh the list stays; students of another class must go.
    if (!isAwaitingStudents.value) return
    studentList.value = []
    hasFailed.value = true
    loading.value = false
  }

  function showStudents(clazzId: Id, students: Student[], summary?: AttendanceSummary): void {
    listedClazzId.value = clazzId
    studentList.value = students
    latestAttendance.value = summary
  }

  return { studentList, latestAttendance, loading, isAwaitingStudents, hasFailed, getStudentInfo }
}
