/*
 * Buttons for the formula editor. Its routes are queries, not hashes: `device` tells the page what
 * it runs on, and the phone's window is lower.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Formula', app: 'webformulatool', route: '?device=pc', width: 960, height: 596 },
  { title: 'Formula on a phone', app: 'webformulatool', route: '?device=android', width: 960, height: 418 },
  { title: 'Last formula (Windows)', app: 'webformulatool', route: '?device=pc&formula=last', width: 960, height: 596 },
] satisfies AppWindow[]
