/*
 * Loads the calculator page only when its path is visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/calculator', component: () => import('./CalculatorPage.vue') },
] satisfies RouteRecordRaw[]
