/** Settings of the build, from `.env.MODE`. */
export const settings = {
  /** Address of the class service, without a slash at the end. */
  classService: String(import.meta.env.VITE_CLASS_SERVICE ?? '').trim(),
  /** The head count keeps its address, but has no tab. */
  hidesHeadCount: import.meta.env.VITE_HIDES_HEAD_COUNT === 'true',
  /** Not even developers get the debug drawer. */
  hidesDebugTools: import.meta.env.VITE_HIDES_DEBUG_TOOLS === 'true',
  /** The pager below a student's attendance tells how many records there are. */
  showsRecordTotal: import.meta.env.VITE_SHOWS_RECORD_TOTAL === 'true',
}
