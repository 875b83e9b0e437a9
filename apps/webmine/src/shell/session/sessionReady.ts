import { inTime } from '@teaching/in-time'

/** How long a host may take to hand over its session. */
export const hostAnswerLimitMs = 15_000

let handover: Promise<void> | undefined

export function expectSession(fromHost: Promise<void>): void {
  handover = fromHost.finally(() => { handover = undefined })
}

/**
 * Resolves once the host has handed over its session, or at once without a host. A request that left earlier
 * would carry no token, and its refusal would sign the teacher out in the host.
 */
export async function sessionReady(): Promise<void> {
  if (handover) await inTime(handover, hostAnswerLimitMs, () => { throw new Error('The host has not handed over its session') })
}
