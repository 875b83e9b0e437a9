import { watch } from 'vue'
import { useUserInfoStore } from './userInfoStore'

let presence = new AbortController()

/**
 * Ends when the teacher of this moment has gone. What works on in the background takes it along, so that nothing of one
 * teacher reaches the next one's drive or eyes.
 */
export const teacherPresence = (): AbortSignal => presence.signal

/** A host may name its first teacher late, and who signs in again is nobody new: neither ends anything. */
export function followTeacher(): void {
  const session = useUserInfoStore()
  let last = session.userInfo?.userId
  watch(() => session.userInfo?.userId, (now) => {
    const hasGone = last !== undefined && now !== last
    last = now ?? last
    if (!hasGone) return
    presence.abort()
    presence = new AbortController()
  }, { flush: 'sync' })
}
