import { logFailure } from '@teaching/failure-log'

/** Where interrupted uploads of one kind stand, kept by file name so that the teacher can choose the file again and go on. */
export function uploadRecords<State>(prefix: string) {
  return {
    keyOf: (name: string): string => prefix + name,

    read(key: string): State | undefined {
      try {
        return JSON.parse(localStorage.getItem(key) ?? 'null') as State | null ?? undefined
      } catch {
        localStorage.removeItem(key)
        return undefined
      }
    },

    /** An upload goes on without its record when the browser has no room for one. */
    write(key: string, state: State): void {
      try {
        localStorage.setItem(key, JSON.stringify(state))
      } catch (error) {
        logFailure('keep the state of an upload', error)
      }
    },

    remove: (key: string): void => localStorage.removeItem(key),
  }
}
