import type { AppWindow } from './types.ts'

export default [
  { title: 'Sign-in', app: 'weblogin', width: 1100, height: 700 },
] satisfies AppWindow[]
