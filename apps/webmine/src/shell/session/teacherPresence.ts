import { effectScope, watch } from 'vue'
import { useUserInfoStore } from './userInfoStore'

let presence: AbortController | undefined

/**
 * Ends when the teacher of this moment has gone. What works on in the background takes it along, so that nothing of one
 * teacher reaches the next one's drive or eyes. A host may name its first teacher late: that ends nothing.
 */
export function teacherPresence(): AbortSignal {
  if (!presence || presence.signal.aborted) presence = followTeacher()
  return presence.signal
}

function followTeacher(): AbortController {
  const own = new AbortController()
  const session = useUserInfoStore()
  // It outlasts the screen that asks first.
  effectScope(true).run(() => {
    const stop = watch(() => session.userInfo?.userId, (_now, before) => {
      if (!before) return
      stop()
      own.abort()
    }, { flush: 'sync' })
  })
  return own
}
