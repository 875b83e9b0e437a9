import { logFailure } from '@teaching/failure-log'
import { ElMessage } from 'element-plus'
import { computed, onScopeDispose, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import type { ClassRecord } from '../classPage/classPageInputs'
import { debounce } from '../shell/debounce'
import { hasSucceeded, warnOfRefusal } from '../shell/http'
import { addAttendance, batchSignIn, type ListedStudent, signInCount } from './services'

export type CheckState = '' | 'arrive' | 'unArrive'
export type RollCallEntry = ListedStudent & { checkState: CheckState }

const nextMs = 300

/**
 * One roll call after the other. Each start has a number: an answer that belongs to an older start, or to a
 * class that the teacher has left, is ignored, as it would mix its students into this roll call.
 */
export function useRollCall(getInfoData: Readonly<ClassRecord>) {
  const { t } = useI18n()
  const action = ref<'start' | 'ing' | 'end'>('start')
  const nameList = ref<RollCallEntry[]>([])
  const checkIndex = ref(0)
  const showName = computed(() => nameList.value[checkIndex.value])
  const count = ref({ sign: 0, unSignIn: 0 })
  const submit = ref(false)
  const checkUserId = ref('')
  const loading = ref(false)
  const btnLoading = ref(false)
  /** The service knows nobody for this roll call. */
  const hasNobody = ref(false)
  let latestStart = 0

  const goOn = debounce(next, nextMs)
  onScopeDispose(abandon)
  watch(() => [getInfoData.schoolId, getInfoData.clazzId, getInfoData.classroomId], () => {
    abandon()
    reset()
    action.value = 'start'
  })

  function abandon(): void {
    latestStart++
    goOn.cancel()
  }

  function reset(): void {
    nameList.value = []
    checkIndex.value = 0
    count.value = { sign: 0, unSignIn: 0 }
    submit.value = false
    loading.value = false
    btnLoading.value = false
    hasNobody.value = false
  }

  async function start(): Promise<void> {
    abandon()
    reset()
    action.value = 'ing'
    const started = latestStart
    loading.value = true
    try {
      const result = await addAttendance(getInfoData)
      if (started !== latestStart) return
      if (!hasSucceeded(result)) return warnOfRefusal(result)
      checkUserId.value = result.data ?? ''
      await loadNames(started)
    } catch (error) {
      logFailure('start a roll call', error)
    } finally {
      if (started === latestStart) loading.value = false
    }
  }

  async function loadNames(started: number): Promise<void> {
    const { schoolId, clazzId } = getInfoData
    const result = await signInCount({ checkUuid: checkUserId.value, schoolId, clazzId })
    if (started !== latestStart) return
    if (!hasSucceeded(result)) return warnOfRefusal(result)
    const { unSignInStudentList, signInStudentList } = result.data ?? {}
    nameList.value = [...unSignInStudentList ?? [], ...signInStudentList ?? []].map((student) => ({ ...student, checkState: '' }))
    hasNobody.value = !nameList.value.length
  }

  function mark(checkState: CheckState): void {
    if (!showName.value) return
    showName.value.checkState = checkState
    goOn()
  }

  function countMarks(): void {
    const marked = (state: CheckState) => nameList.value.filter(({ checkState }) => checkState === state).length
    count.value = { sign: marked('arrive'), unSignIn: marked('unArrive') }
    submit.value = nameList.value.length > 0 && nameList.value.every(({ checkState }) => checkState)
  }

  function next(): void {
    // A teacher who goes on by hand would skip a student when the page then goes on by itself.
    goOn.cancel()
    countMarks()
    if (checkIndex.value < nameList.value.length - 1) checkIndex.value++
  }

  function previous(): void {
    if (checkIndex.value === 0) return
    goOn.cancel()
    checkIndex.value--
    countMarks()
  }

  async function send(): Promise<void> {
    // The last mark may be younger than the last count.
    countMarks()
    const studentIds = nameList.value.filter(({ checkState }) => checkState === 'arrive').map(({ studentId }) => studentId)
    if (!studentIds.length) return finish()
    const started = latestStart
    btnLoading.value = true
    try {
      const result = await batchSignIn({ checkUuid: checkUserId.value, studentIds })
      if (started !== latestStart) return
      if (!hasSucceeded(result)) return warnOfRefusal(result)
      ElMessage.success(t('classManage.studentRollCall.submitSuccess'))
      finish()
    } catch (error) {
      // Until the teacher has looked at a mark again: the service may have the roll call already.
      if (started === latestStart) submit.value = false
      logFailure('submit a roll call', error)
    } finally {
      if (started === latestStart) btnLoading.value = false
    }
  }

  function finish(): void {
    goOn.cancel()
    action.value = 'end'
    checkIndex.value = 0
    submit.value = false
  }

  function again(): void {
    action.value = 'start'
    count.value = { sign: 0, unSignIn: 0 }
  }

  return { action, nameList, checkIndex, showName, count, submit, loading, btnLoading, hasNobody, start, mark, next, previous, send, again }
}
