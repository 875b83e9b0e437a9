/*
 * Fetches the copybook page's code only once its path is visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/copybook', component: () => import('./Copybook.vue') },
] satisfies RouteRecordRaw[]
