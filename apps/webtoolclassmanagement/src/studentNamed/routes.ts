import type { RouteRecordRaw } from 'vue-router'

export const studentNamedRoute: RouteRecordRaw = {
  path: 'studentNamed',
  name: 'studentNamed',
  component: () => import('./StudentNamed.vue'),
}
