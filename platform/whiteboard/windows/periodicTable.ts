/*
 * One button for the periodic table, a hash route of `webtool`.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Periodic table', app: 'webtool', route: '#/periodicTable', width: 1280, height: 720 },
] satisfies AppWindow[]
