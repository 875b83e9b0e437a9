import type { updateMatter } from '../scheduleApi'

/** What rows and details do to a to-do. The panel does the work: they may be gone when its answer comes. */
export interface TodoActions {
  /** Answers whether the service has it. */
  tick: (change: Parameters<typeof updateMatter>[0]) => Promise<boolean>
  remove: (id: string) => Promise<unknown>
}
