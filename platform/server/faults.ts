import { setTimeout as wait } from 'node:timers/promises'
import type { World } from './World.ts'

/** A fault on demand. It strikes requests whose path and query contain `path`, `times` times (for good when missing). */
export interface Fault {
  path: string
  times?: number
  /** Wait before anything else happens. */
  delayMs?: number
  /** Answer this instead of the service. */
  status?: number
  body?: unknown
  headers?: Record<string, string>
  /** Break the connection: before an answer, or in the middle of one. */
  cut?: 'before' | 'middle'
}

/** Takes the first fault that fits a request, counts it, and sits out its delay. */
export async function takeFault(world: World, path: string): Promise<Fault | undefined> {
  const fault = world.faults.find((candidate) => path.includes(candidate.path))
  if (fault?.times !== undefined && --fault.times <= 0) world.faults.splice(world.faults.indexOf(fault), 1)
  // A request that is still held back doesn't keep a closed platform alive.
  if (fault?.delayMs) await wait(fault.delayMs, undefined, { ref: false })
  return fault
}
