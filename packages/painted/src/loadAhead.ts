import { whenIdle } from './whenIdle'

/** Fetches code before somebody asks for it: the line may be gone by then. What fails is told when it is wanted. */
export function loadAhead(...loads: (() => Promise<unknown>)[]): void {
  whenIdle(() => loads.forEach((load) => void load().catch(() => {})))
}
