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

/** Takes the first fault that fits a request and counts it. */
export function takeFault(world: World, path: string): Fault | undefined {
  const fault = world.faults.find((candidate) => path.includes(candidate.path))
  if (fault?.times !== undefined && --fault.times <= 0) world.faults.splice(world.faults.indexOf(fault), 1)
  return fault
}
