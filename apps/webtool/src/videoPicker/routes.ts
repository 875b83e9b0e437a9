/*
 * Sends /videoPicker to its view, whose code loads on the first visit.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/videoPicker', component: () => import('./VideoPicker.vue') },
] satisfies RouteRecordRaw[]
