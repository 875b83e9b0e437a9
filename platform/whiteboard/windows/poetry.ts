/*
 * One button for the poems, which insert through `noticeInsertGuShiCi`, not `noticeInsert`.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Classical poems', app: 'webtool', route: '#/ancientPoetry', width: 1180, height: 760, insertFunction: 'noticeInsertGuShiCi' },
] satisfies AppWindow[]
