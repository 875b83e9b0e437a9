import type { AppWindow } from './types.ts'

export default [
  { title: 'Teacher space', app: 'webmine', width: 1200, height: 720 },
] satisfies AppWindow[]
