import type { AppWindow } from './types.ts'

export default [
  { title: 'Formula', app: 'webformulatool', route: '?device=pc', width: 962, height: 560 },
] satisfies AppWindow[]
