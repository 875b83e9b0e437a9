import type { RouteRecordRaw } from 'vue-router'

/** For developers who try the hosts by hand; no screen leads here. */
export default [
  { path: '/testDemo', component: () => import('./TestDemo.vue') },
  { path: '/testPage', component: () => import('./TestPage.vue') },
] satisfies RouteRecordRaw[]
