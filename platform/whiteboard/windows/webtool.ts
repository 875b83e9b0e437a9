import type { AppWindow } from './types.ts'

export default [
  { title: 'Calculator', app: 'webtool', route: '#/calculator', width: 420, height: 640 },
] satisfies AppWindow[]
