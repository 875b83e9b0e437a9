import type { Series } from './Series.ts'

export interface Matter {
  id: number
  name: string
  isDone: boolean
}

/** Something to be done, with its steps. One that belongs to an event follows it. */
export interface Todo {
  id: string
  root: Matter
  steps: Matter[]
  warnTime: string
  endTime: string
  accessoryList: unknown[]
  series?: Series
}

/** With steps, it is done when all of them are. */
export function isDone({ root, steps }: Todo): boolean {
  return steps.length ? steps.every((step) => step.isDone) : root.isDone
}
