import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/:path(.*)*', name: 'FallbackNotFound', component: () => import('./NotFound.vue'), meta: { title: '404' } },
] satisfies RouteRecordRaw[]
