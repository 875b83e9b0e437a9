/*
 * One button for the drawing boards, whose page inserts through `noticeInsert`.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Drawing boards', app: 'webtool', route: '#/netpad', width: 1180, height: 720, insertFunction: 'noticeInsert' },
] satisfies AppWindow[]
