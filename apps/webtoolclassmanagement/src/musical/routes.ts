import type { RouteRecordRaw } from 'vue-router'

export const musicalRoute: RouteRecordRaw = {
  path: 'musical',
  name: 'musical',
  component: () => import('./Musical.vue'),
}
