import type { RouteRecordRaw } from 'vue-router'
import { behindFrame } from '../ui/loadLater'

export const classStudentRoute: RouteRecordRaw = {
  path: 'classStudent',
  name: 'classStudent',
  component: behindFrame(() => import('./ClassStudent.vue')),
}
