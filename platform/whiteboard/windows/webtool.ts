/*
 * Buttons for `webtool` pages that fit no other list here. The calculator's window is upright, 420
 * by 640, while the others are wide.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'New lesson plan', app: 'webtool', route: '#/teachingPlanTemplate', width: 1200, height: 760 },
  { title: 'Question bank', app: 'webtool', route: '#/question-bank', width: 1200, height: 760 },
  { title: 'Calculator', app: 'webtool', route: '#/calculator', width: 420, height: 640 },
  { title: 'Drawing board', app: 'webtool', route: '#/artboard', width: 1280, height: 720 },
] satisfies AppWindow[]
