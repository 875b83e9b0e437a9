/*
 * Opens the drawing board under its path, loading the component on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/artboard', component: () => import('./Artboard.vue') },
] satisfies RouteRecordRaw[]
