import { defineHostFeature } from '../calls.ts'

declare module '../types.ts' {
  interface HostState {
    /** The course that the host has open, by the ids of the library, with the chapter that is shown. */
    currentCourse?: Record<string, number | string | undefined>
  }
}

export default defineHostFeature({
  calls: {
    /** "vaild" is how the host spells it. */
    GetCurrentCourse: { run: ({ state: { currentCourse } }) => JSON.stringify({ vaild: Boolean(currentCourse), ...currentCourse }), kinds: ['Windows'] },
  },
})
