import type { RouteRecordRaw } from 'vue-router'

export const classStudentRoute: RouteRecordRaw = {
  path: 'classStudent',
  name: 'classStudent',
  component: () => import('./ClassStudent.vue'),
}
