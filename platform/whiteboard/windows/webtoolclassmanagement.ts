/*
 * Buttons for both builds of class management; `earlier/` is a folder under the same origin, not a
 * hash route.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Class management', app: 'webtoolclassmanagement', width: 1200, height: 720 },
  { title: 'Earlier class management', app: 'webtoolclassmanagement', route: 'earlier/', width: 1200, height: 720 },
] satisfies AppWindow[]
