/*
 * Registers the scoring page, loading its component on first visit.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/scoring', component: () => import('./scoringView.vue') },
] satisfies RouteRecordRaw[]
