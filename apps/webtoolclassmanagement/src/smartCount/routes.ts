import type { RouteRecordRaw } from 'vue-router'

export const smartCountRoute: RouteRecordRaw = {
  path: 'smartCount',
  name: 'smartCount',
  component: () => import('./SmartCount.vue'),
}
