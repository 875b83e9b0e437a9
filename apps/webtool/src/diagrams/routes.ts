import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/physicalMap', component: () => import('./circuit/PhysicalMap.vue') },
] satisfies RouteRecordRaw[]
