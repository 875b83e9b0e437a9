/*
 * Maps two paths to pages whose code loads on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/netpad', component: () => import('./index.vue') },
  { path: '/previewNetpad', component: () => import('./preview.vue') },
] satisfies RouteRecordRaw[]
