import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/chart', component: () => import('./ChartMaker.vue') },
] satisfies RouteRecordRaw[]
