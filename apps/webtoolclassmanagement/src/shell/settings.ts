/** Settings of the build, from `.env.MODE`. */
export const settings = {
  /** Address of the class service, without a slash at the end. */
  classService: String(import.meta.env.VITE_CLASS_SERVICE ?? '').trim(),
}
