import { logFailure } from '@teaching/failure-log'
import type { Checkpoint } from '@teaching/uploads'

const prefix = 'alioss-checkpoint-'

/** Where interrupted uploads stand, kept by file name so that the teacher can choose the file again and go on. */
export const checkpointRecords = {
  keyOf: (name: string): string => prefix + name,

  read(key: string): Checkpoint | undefined {
    try {
      return JSON.parse(localStorage.getItem(key) ?? 'null') as Checkpoint | null ?? undefined
    } catch {
      localStorage.removeItem(key)
      return undefined
    }
  },

  /** An upload goes on without its record when the browser has no room for one. */
  write(key: string, checkpoint: Checkpoint): void {
    try {
      localStorage.setItem(key, JSON.stringify(checkpoint))
    } catch (error) {
      logFailure('keep the state of an upload', error)
    }
  },

  remove: (key: string): void => localStorage.removeItem(key),
}
