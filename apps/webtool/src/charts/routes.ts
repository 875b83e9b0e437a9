/*
 * Entering the chart page requests the host's stored chart before the lazy component starts
 * loading.
 */
import type { RouteRecordRaw } from 'vue-router'
import { askStoredChart } from './storedChart'

export default [
  { path: '/chart', component: () => import('./ChartMaker.vue'), beforeEnter: askStoredChart },
] satisfies RouteRecordRaw[]
