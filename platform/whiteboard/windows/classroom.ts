import type { AppWindow } from './types.ts'

export default [
  { title: 'Timer', app: 'webtool', route: '#/timer', width: 760, height: 460 },
  { title: 'Group scoring', app: 'webtool', route: '#/scoring', width: 1100, height: 760 },
] satisfies AppWindow[]
