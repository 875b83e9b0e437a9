import { behindFrame } from '@teaching/painted/behindFrame'
import type { RouteRecordRaw } from 'vue-router'

export const classStudentRoute: RouteRecordRaw = {
  path: 'classStudent',
  name: 'classStudent',
  component: behindFrame(() => import('./ClassStudent.vue')),
}
