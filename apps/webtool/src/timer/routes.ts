/*
 * Gives the timer its address and loads its page on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/timer', component: () => import('./TimerPage.vue') },
] satisfies RouteRecordRaw[]
