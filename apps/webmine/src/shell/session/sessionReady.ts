import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { ref } from 'vue'

let handover: Promise<void> | undefined

/** Turns true when the session has come after requests had been given up for want of it. */
export const hasComeLate = ref(false)

let isMissed = false

/** The limit counts from here, for all requests together. */
export function expectSession(fromHost: Promise<void>): void {
  isMissed = false
  const expected = inTime(fromHost, hostAnswerLimitMs, () => {
    isMissed = true
    throw new Error('The host has not handed over its session')
  })
  handover = expected
  // Nobody may be waiting.
  expected.catch(() => {})
  const settle = () => { if (handover === expected) stopExpecting() }
  fromHost.then(settle, settle)
}

/** From now on requests go out at once: the session has come, from wherever. */
export function stopExpecting(): void {
  if (!handover) return
  handover = undefined
  hasComeLate.value = isMissed
}

let isSigningIn = false

/** On the pages that are reached without a session: nobody waits for one there, and the end of an old one is no news. */
export function signInHere(isHere: boolean): void {
  isSigningIn = isHere
  if (isHere) stopExpecting()
}

export const isSignInPage = () => isSigningIn

/**
 * Resolves once the host has handed over its session, or at once without a host. A request that left earlier
 * would carry no token, and its refusal would sign the teacher out in the host.
 */
export async function sessionReady(): Promise<void> {
  await handover
}
