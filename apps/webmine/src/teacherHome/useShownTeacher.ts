/*
 * Takes teacher and school from the address into the shared store, and offers a function that
 * loads the teacher's details there. The address is read once, at the call, so other ids need
 * another call.
 */
import { logFailure } from '@teaching/failure-log'
import { useRoute } from 'vue-router'
import { getAttentionInfo } from '../resourceShare/shareAttentionApi'
import { useAttentionTeacherStore } from './attentionTeacherStore'

/** The teacher whom the address names. */
export function useShownTeacher() {
  const { query } = useRoute()
  const store = useAttentionTeacherStore()
  const teacherId = String(query.teacherId ?? '')
  const schoolId = String(query.schoolId ?? '')
  store.setTeacherId(teacherId)
  store.setSchoolId(schoolId)
  // Nobody's name stands above the packs of another.
  if (String(store.attentionInfo?.userId) !== teacherId) store.setAttentionInfo(undefined)

  async function loadTeacher(): Promise<void> {
    try {
      const { data } = await getAttentionInfo({ userId: teacherId, schoolId })
      // Another homepage may have been opened during the request; its teacher must not be
      // overwritten by this answer.
      if (data && store.teacherId === teacherId) store.setAttentionInfo(data)
    } catch (error) {
      logFailure('load a homepage', error)
    }
  }

  return { teacherId, schoolId, loadTeacher }
}
