import type { RouteRecordRaw } from 'vue-router'

export default {
  path: 'studentNamed',
  name: 'studentNamed',
  component: () => import('./StudentNamed.vue'),
} satisfies RouteRecordRaw
