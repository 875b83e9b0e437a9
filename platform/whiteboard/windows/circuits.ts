/*
 * One button for the circuits, which `webtool` shows under `#/physicalMap`.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Circuits', app: 'webtool', route: '#/physicalMap', width: 1280, height: 720 },
] satisfies AppWindow[]
