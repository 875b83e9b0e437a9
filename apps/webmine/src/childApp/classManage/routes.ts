/*
 * Loads the class management page when its address is first opened.
 */
import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/class-manage',
  name: 'ClassManage',
  meta: { title: '班级管理' },
  component: () => import('./ClassManage.vue'),
} satisfies AppRoute
