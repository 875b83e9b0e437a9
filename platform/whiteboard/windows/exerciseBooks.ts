/*
 * One button for the exercise books, a hash route of `webtool`.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Exercise books', app: 'webtool', route: '#/exercise-book', width: 1280, height: 720 },
] satisfies AppWindow[]
