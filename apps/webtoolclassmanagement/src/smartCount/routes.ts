import type { RouteRecordRaw } from 'vue-router'

export default {
  path: 'smartCount',
  name: 'smartCount',
  component: () => import('./SmartCount.vue'),
} satisfies RouteRecordRaw
