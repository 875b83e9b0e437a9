import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/periodicTable', component: () => import('./PeriodicTable.vue') },
] satisfies RouteRecordRaw[]
