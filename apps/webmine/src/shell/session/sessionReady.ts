import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { ref } from 'vue'

let handover: Promise<void> | undefined

/** Turns true when the session has come after requests had been given up for want of it. */
export const hasComeLate = ref(false)

/** The limit counts from here, for all requests together. */
export function expectSession(fromHost: Promise<void>): void {
  let isMissed = false
  handover = inTime(fromHost, hostAnswerLimitMs, () => {
    isMissed = true
    throw new Error('The host has not handed over its session')
  })
  // Nobody may be waiting.
  handover.catch(() => {})
  const settle = () => {
    handover = undefined
    hasComeLate.value = isMissed
  }
  fromHost.then(settle, settle)
}

/**
 * Resolves once the host has handed over its session, or at once without a host. A request that left earlier
 * would carry no token, and its refusal would sign the teacher out in the host.
 */
export async function sessionReady(): Promise<void> {
  await handover
}
